package expo.modules.phoneservices

import android.content.Context
import android.content.pm.PackageManager
import android.os.SystemClock
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler

class FailurePackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(Failure(if (hasUpdates(context)) UpdateRecovery() else null))

  private fun hasUpdates(context: Context): Boolean {
    val application = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    return application.metaData?.containsKey("expo.modules.updates.EXPO_UPDATE_URL") == true
  }
}

/** In milliseconds from the first screen. */
private const val RECOVERY_TIME = 10_000L

/**
 * While the application starts, expo-updates answers errors: it returns to an update that works, or ends the application
 * itself. It does so once in a process, and not at all without an address.
 */
private class UpdateRecovery : ReactMarker.MarkerListener {
  @Volatile
  private var end = Long.MAX_VALUE

  val isOver
    get() = SystemClock.uptimeMillis() >= end

  override fun logMarker(name: ReactMarkerConstants, tag: String?, instanceKey: Int) {
    if (name != ReactMarkerConstants.CONTENT_APPEARED) return
    end = SystemClock.uptimeMillis() + RECOVERY_TIME
    ReactMarker.removeListener(this)
  }
}

/** Ends the application. Otherwise it would stay open and empty, since Expo keeps the error from ending it. */
private class Failure(private val recovery: UpdateRecovery?) : ReactNativeHostHandler {
  override fun onWillCreateReactInstance(useDeveloperSupport: Boolean) {
    if (recovery != null) ReactMarker.addListener(recovery)
  }

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    if (!useDeveloperSupport && recovery?.isOver != false) throw exception
  }
}
