package expo.modules.phoneservices

import android.app.Activity
import android.content.Context
import android.os.Build
import android.os.Bundle
import android.view.WindowManager
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener

class WindowProtectionPackage : Package {
  override fun createReactActivityLifecycleListeners(activityContext: Context): List<ReactActivityLifecycleListener> =
    listOf(WindowProtection())
}

private class WindowProtection : ReactActivityLifecycleListener {
  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    // Another application could draw a different payee and amount over what is being signed.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) activity.window.setHideOverlayWindows(true)

    // Android takes its recent-apps picture before JavaScript can render the privacy cover, so it is turned off.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      activity.setRecentsScreenshotEnabled(false)
    } else {
      // The only way before Android 13. It blocks the user's own screenshots too.
      activity.window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
    }
  }
}
