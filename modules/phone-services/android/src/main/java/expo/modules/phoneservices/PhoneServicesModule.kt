package expo.modules.phoneservices

import android.content.Context
import android.os.Build
import android.os.SystemClock
import android.webkit.WebStorage
import android.webkit.WebView
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Its JavaScript side is src/platform/phoneServices.ts. */
class PhoneServicesModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val preferences
    get() = context.getSharedPreferences("${context.packageName}.shared", Context.MODE_PRIVATE)

  override fun definition() = ModuleDefinition {
    Name("PhoneServices")

    AsyncFunction<Boolean>("hasSensor") { BiometricKeys.hasSensor(context) }
    AsyncFunction("keysExist") { alias: String -> BiometricKeys.exist(alias) }
    AsyncFunction("createKeys") { alias: String, challenge: String -> BiometricKeys.create(alias, challenge) }
    AsyncFunction("getCertificateChain") { alias: String -> BiometricKeys.certificateChain(alias) }
    AsyncFunction("deleteKeys") { alias: String -> BiometricKeys.delete(alias) }
    AsyncFunction("sign") { alias: String, payload: String, title: String, cancel: String, promise: Promise ->
      SignaturePrompt(promise).show(appContext.currentActivity, alias, payload, title, cancel)
    }

    AsyncFunction("getPreference") { key: String -> preferences.getString(key, null) }
    AsyncFunction("setPreference") { key: String, value: String ->
      check(preferences.edit().putString(key, value).commit()) { "The preference was not stored" }
    }

    AsyncFunction<Boolean>("isStartUsed") { ActivityStart.isUsed }
    AsyncFunction<Unit>("markStartUsed") { ActivityStart.isUsed = true }

    Function<Double>("uptime") { SystemClock.elapsedRealtime().toDouble() }

    AsyncFunction<Boolean>("webViewEnabled") {
      Build.VERSION.SDK_INT < Build.VERSION_CODES.O || WebView.getCurrentWebViewPackage() != null
    }
    AsyncFunction<Unit>("clearWebStorage") { WebStorage.getInstance().deleteAllData() }.runOnQueue(Queues.MAIN)
  }
}
