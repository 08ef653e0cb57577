/*
 * Defines `maker`, which is empty until somebody sets it.
 */
#include "engine/system/WebView.h"

std::function<std::unique_ptr<WebView>()> WebView::maker;
