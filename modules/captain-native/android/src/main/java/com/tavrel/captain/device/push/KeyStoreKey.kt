package com.tavrel.captain.device.push

import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyProperties
import java.security.KeyStore
import javax.crypto.KeyGenerator
import javax.crypto.SecretKey

private const val PROVIDER = "AndroidKeyStore"
private const val NAME = "captain-push"

/** The key never leaves the system's key store; it is made when it is first needed. */
internal fun keyStoreKey(): SecretKey {
  val known = KeyStore.getInstance(PROVIDER).apply { load(null) }.getKey(NAME, null)
  if (known is SecretKey) return known
  val purposes = KeyProperties.PURPOSE_ENCRYPT or KeyProperties.PURPOSE_DECRYPT
  val parameters = KeyGenParameterSpec.Builder(NAME, purposes)
    .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
    .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
    .build()
  return KeyGenerator.getInstance(KeyProperties.KEY_ALGORITHM_AES, PROVIDER)
    .apply { init(parameters) }
    .generateKey()
}
