package expo.modules.phoneservices

import android.app.Activity
import android.content.Intent
import android.os.Bundle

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
    isUsed = savedState != null || isFromRecents
  }

  /** Without this, the activity would keep the intent that it began with. */
  fun onNewIntent(activity: Activity, intent: Intent) {
    activity.intent = intent
    isUsed = false
  }
}
