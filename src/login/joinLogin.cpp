/*
 * Starts the login: records the first step, registers the warning tip and sets the login view. The
 * last two `getInstance` calls look idle but are needed, since those controllers subscribe in
 * their constructors.
 */
#include "login/joinLogin.h"

#include "login/LoginController.h"
#include "login/LogoutController.h"
#include "login/SysController.h"
#include "login/WebRequest.h"
#include "login/screens/PlatFormLoginView.h"
#include "tips/WarnTip.h"
#include "ui/modal/TipsManager.h"

void joinLogin() {
    WebRequest::getInstance().sendRecord(WebRequest::GameLoaded);
    TipsManager::regist<WarnTip>("WarnTip");
    LoginController::getInstance().setLoginView(PlatFormLoginView::getInstance());
    LogoutController::getInstance();
    SysController::getInstance();
}
