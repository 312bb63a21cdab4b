package tandrel.phone

import android.app.Activity
import android.content.Context
import android.content.Intent
import android.media.AudioManager
import android.net.Uri
import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val SMS_EVENT = "onSmsMessage"
private const val SMS_CONSENT_REQUEST = 7301

class PhoneModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val smsConsent = SmsConsent { question ->
    appContext.currentActivity?.startActivityForResult(question, SMS_CONSENT_REQUEST)
  }

  override fun definition() = ModuleDefinition {
    Name("TandrelPhone")

    Events(SMS_EVENT)

    AsyncFunction<Double>("getSystemVolume") {
      val audio = context.getSystemService(Context.AUDIO_SERVICE) as AudioManager

      audio.getStreamVolume(AudioManager.STREAM_MUSIC).toDouble() /
        audio.getStreamMaxVolume(AudioManager.STREAM_MUSIC)
    }

    AsyncFunction("openMailApp") { packageName: String, mailto: String ->
      val intent = Intent(Intent.ACTION_SENDTO, Uri.parse(mailto)).setPackage(packageName)

      appContext.throwingActivity.startActivity(intent)
    }

    Function<Boolean>("isOpenedFromRecents") {
      val flags = appContext.currentActivity?.intent?.flags ?: 0

      (flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    }

    AsyncFunction("clearExternalCache") {
      context.externalCacheDir?.listFiles()?.forEach { it.deleteRecursively() }
    }

    OnStartObserving(SMS_EVENT) {
      smsConsent.start(context.applicationContext)
    }

    OnStopObserving(SMS_EVENT) {
      smsConsent.stop()
    }

    OnDestroy {
      smsConsent.stop()
    }

    OnActivityResult { _, result ->
      if (result.requestCode == SMS_CONSENT_REQUEST && result.resultCode == Activity.RESULT_OK) {
        val message = result.data?.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)

        if (message != null) {
          sendEvent(SMS_EVENT, mapOf("message" to message))
        }
      }
    }
  }
}
