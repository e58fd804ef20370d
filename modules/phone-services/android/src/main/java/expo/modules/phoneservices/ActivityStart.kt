package expo.modules.phoneservices

import android.app.Activity
import android.content.Intent
import android.net.Uri
import android.os.Bundle

private const val LINK = "expo.modules.phoneservices.link"

/**
 * Whether what has started the activity, a link or a notification, has been opened before. The generated MainActivity
 * reports here (see scripts/androidProject.cjs).
 */
object ActivityStart {
  @Volatile
  var isUsed = false
    internal set

  /**
   * From the list of recent applications, the system opens an activity with the intent that it once began with: with its
   * saved state when the process had ended, with the flag when the activity had.
   */
  fun onCreate(activity: Activity, savedState: Bundle?) {
    val isFromRecents = activity.intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    val link = savedState?.getString(LINK)
    if (link != null) activity.intent = Intent(Intent.ACTION_VIEW, Uri.parse(link))
    isUsed = link == null && (savedState != null || isFromRecents)
  }

  /**
   * A link waits for the sign-in, which may take the user to another application for long. A notification's message is
   * in JavaScript's storage by then.
   */
  fun onSaveInstanceState(activity: Activity, state: Bundle) {
    if (!isUsed && activity.intent.action == Intent.ACTION_VIEW) state.putString(LINK, activity.intent.dataString)
  }

  /** Without this, the activity would keep the intent that it began with. */
  fun onNewIntent(activity: Activity, intent: Intent) {
    activity.intent = intent
    isUsed = false
  }
}
