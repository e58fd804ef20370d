package expo.modules.phoneservices

import android.app.Activity
import android.content.DialogInterface
import android.hardware.biometrics.BiometricManager
import android.hardware.biometrics.BiometricPrompt
import android.os.CancellationSignal
import android.security.keystore.KeyPermanentlyInvalidatedException
import expo.modules.kotlin.Promise
import java.security.GeneralSecurityException
import java.security.ProviderException
import java.security.Signature
import java.security.UnrecoverableKeyException
import java.util.concurrent.atomic.AtomicBoolean

/** The codes are `KeyFailures` of src/platform/keyStore.ts. */
private fun failureCode(error: Int) = when (error) {
  BiometricPrompt.BIOMETRIC_ERROR_USER_CANCELED -> "USER_CANCELED"
  BiometricPrompt.BIOMETRIC_ERROR_TIMEOUT -> "TIMEOUT"
  BiometricPrompt.BIOMETRIC_ERROR_HW_UNAVAILABLE -> "SENSOR_BUSY"
  BiometricPrompt.BIOMETRIC_ERROR_LOCKOUT, BiometricPrompt.BIOMETRIC_ERROR_LOCKOUT_PERMANENT -> "LOCKOUT"
  BiometricPrompt.BIOMETRIC_ERROR_NO_BIOMETRICS -> "KEY_INVALIDATED"
  // No other error means that the key is unusable.
  else -> "SYSTEM_CANCELED"
}

/** One signature behind the system's biometric prompt. Settles the promise exactly once. */
internal class SignaturePrompt(private val promise: Promise) {
  private val isSettled = AtomicBoolean()

  private fun resolve(signature: String) {
    if (!isSettled.getAndSet(true)) promise.resolve(signature)
  }

  private fun reject(code: String) {
    if (!isSettled.getAndSet(true)) promise.reject(code, code, null)
  }

  /** Null when the key is missing, or was invalidated by a change of the enrolled biometrics. */
  private fun startSignature(alias: String): Signature? = try {
    BiometricKeys.privateKey(alias)?.let { key -> Signature.getInstance("SHA256withRSA").apply { initSign(key) } }
  } catch (_: KeyPermanentlyInvalidatedException) {
    null
  } catch (_: UnrecoverableKeyException) {
    null
  }

  fun show(activity: Activity?, alias: String, payload: String, title: String, cancel: String) {
    if (activity == null) return reject("SYSTEM_CANCELED")
    val signature = startSignature(alias) ?: return reject("KEY_INVALIDATED")

    val callback = object : BiometricPrompt.AuthenticationCallback() {
      override fun onAuthenticationError(error: Int, text: CharSequence?) = reject(failureCode(error))

      override fun onAuthenticationSucceeded(result: BiometricPrompt.AuthenticationResult?) {
        try {
          signature.update(payload.toByteArray())
          resolve(signature.sign().toBase64())
        } catch (_: GeneralSecurityException) {
          reject("FAILED")
        } catch (_: ProviderException) {
          reject("FAILED")
        }
      }
    }
    val onCancel = DialogInterface.OnClickListener { _, _ -> reject("USER_CANCELED") }

    BiometricPrompt.Builder(activity)
      .setTitle(title)
      .setAllowedAuthenticators(BiometricManager.Authenticators.BIOMETRIC_STRONG)
      .setNegativeButton(cancel, activity.mainExecutor, onCancel)
      .build()
      .authenticate(BiometricPrompt.CryptoObject(signature), CancellationSignal(), activity.mainExecutor, callback)
  }
}
