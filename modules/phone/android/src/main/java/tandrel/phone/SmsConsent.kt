package tandrel.phone

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import androidx.core.content.IntentCompat
import com.google.android.gms.auth.api.phone.SmsRetriever

/** Waits for a message with a one-time code; `ask` shows the system's question whether the app may read it. */
internal class SmsConsent(private val ask: (Intent) -> Unit) : BroadcastReceiver() {
  private var listeningIn: Context? = null

  fun start(context: Context) {
    if (listeningIn != null) {
      return
    }

    // The permission keeps out every sender but the system's service, whose intent gets started below.
    ContextCompat.registerReceiver(
      context,
      this,
      IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION),
      SmsRetriever.SEND_PERMISSION,
      null,
      ContextCompat.RECEIVER_EXPORTED
    )
    listeningIn = context
    SmsRetriever.getClient(context).startSmsUserConsent(null)
  }

  fun stop() {
    listeningIn?.unregisterReceiver(this)
    listeningIn = null
  }

  override fun onReceive(context: Context, intent: Intent) {
    // Absent when five minutes have passed without a message.
    val question = IntentCompat.getParcelableExtra(intent, SmsRetriever.EXTRA_CONSENT_INTENT, Intent::class.java)

    if (question != null) {
      ask(question)
    }

    // The service reports once, and the parent may ask for another code.
    SmsRetriever.getClient(context).startSmsUserConsent(null)
  }
}
