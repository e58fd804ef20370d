package expo.modules.phoneservices

import android.content.Context
import android.content.pm.PackageManager
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler

class FailurePackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    if (hasUpdates(context)) emptyList() else listOf(Failure())

  /** expo-updates ends the application itself, or returns to an update that works. Without an address it does neither. */
  private fun hasUpdates(context: Context): Boolean {
    val application = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    return application.metaData?.containsKey("expo.modules.updates.EXPO_UPDATE_URL") == true
  }
}

private class Failure : ReactNativeHostHandler {
  /** Otherwise the application would stay open and empty, since Expo keeps the error from ending it. */
  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    if (!useDeveloperSupport) throw exception
  }
}
