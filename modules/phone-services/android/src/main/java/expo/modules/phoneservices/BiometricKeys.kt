package expo.modules.phoneservices

import android.content.Context
import android.hardware.biometrics.BiometricManager
import android.os.Build
import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyProperties
import android.util.Base64
import java.security.KeyPairGenerator
import java.security.KeyStore
import java.security.PrivateKey

private const val PROVIDER = "AndroidKeyStore"

internal fun ByteArray.toBase64(): String = Base64.encodeToString(this, Base64.NO_WRAP)

/** RSA key pairs in the Android Keystore. Every use of a private key needs a strong biometric. */
internal object BiometricKeys {
  private fun keyStore() = KeyStore.getInstance(PROVIDER).apply { load(null) }

  /**
   * The platform tells a strong sensor from a weak one only since Android 11. One that is unavailable for a while counts,
   * too: its keys stay usable.
   */
  fun hasSensor(context: Context): Boolean {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.R) return false
    val manager = context.getSystemService(BiometricManager::class.java) ?: return false
    return when (manager.canAuthenticate(BiometricManager.Authenticators.BIOMETRIC_STRONG)) {
      BiometricManager.BIOMETRIC_SUCCESS, BiometricManager.BIOMETRIC_ERROR_HW_UNAVAILABLE -> true
      else -> false
    }
  }

  fun exist(alias: String): Boolean = keyStore().containsAlias(alias)

  /** Replaces the alias's pair. Returns the public key as base64 DER. */
  fun create(alias: String, challenge: String): String {
    val keyParameters = KeyGenParameterSpec.Builder(alias, KeyProperties.PURPOSE_SIGN)
      .setKeySize(2048)
      .setDigests(KeyProperties.DIGEST_SHA256)
      .setSignaturePaddings(KeyProperties.SIGNATURE_PADDING_RSA_PKCS1)
      .setUserAuthenticationRequired(true)
      .setUserAuthenticationParameters(0, KeyProperties.AUTH_BIOMETRIC_STRONG)
      .setInvalidatedByBiometricEnrollment(true)
      .setAttestationChallenge(if (challenge.isEmpty()) null else challenge.toByteArray())
      .build()
    val generator = KeyPairGenerator.getInstance(KeyProperties.KEY_ALGORITHM_RSA, PROVIDER)
    generator.initialize(keyParameters)
    return generator.generateKeyPair().public.encoded.toBase64()
  }

  fun certificateChain(alias: String): List<String> =
    keyStore().getCertificateChain(alias).orEmpty().map { it.encoded.toBase64() }

  fun privateKey(alias: String): PrivateKey? = keyStore().getKey(alias, null) as? PrivateKey

  /** Returns whether there was a pair to delete. */
  fun delete(alias: String): Boolean {
    val existed = exist(alias)
    if (existed) keyStore().deleteEntry(alias)
    return existed
  }
}
