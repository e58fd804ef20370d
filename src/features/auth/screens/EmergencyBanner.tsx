// Tells a signed-in user that the bank is in an emergency, in which only payments work.
import { StyleSheet, View } from 'react-native';
import { useAgreementsLoadingSelector, useProfileLoadedSelector } from '@/core/store/selectors';
import { currentSession } from '@/core/store/session';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyStateCloudAnimation } from '@/ui/feedback/EmptyStateCloudAnimation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { openWhenFree } from '@/ui/navigation/unasked';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

export const EmergencyBannerContent = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  return (
    <View>
      <EmptyStateCloudAnimation />
      <Text align="center" style={styles.text}>
        {t('emergencyState.notificationDetails')}
      </Text>
      <PrimaryButton title={t('emergencyState.notificationButton')} handleClick={onClose} />
    </View>
  );
};

/**
 * Kept at module level, so it outlives the component and is shared by the hook's callers. It holds
 * the signal of the last session for which the notice was requested, and signals are compared by
 * identity: a new session with another signal lets the notice come again.
 */
let shownInSession: AbortSignal | undefined;

/** The notice comes once per sign-in: it must not get in the way of the payments that still work. */
export const useEmergencyBanner = () => {
  const { showDialog } = useModalProvider();
  const { SMART_ID, MOBILE_ID } = useSelector(({ misc }) => misc.disabledAuthMethods);
  const profileLoaded = useProfileLoadedSelector();
  const agreementsLoading = useAgreementsLoadingSelector();

  const showEmergencyBannerIfNeeded = () => {
    const session = currentSession();
    // One disabled method isn't enough, both must be. A call that comes too early, before the
    // profile is there or while agreements load, returns without marking the session, so a later
    // call can still bring the notice.
    const isNeeded = SMART_ID && MOBILE_ID && profileLoaded && !agreementsLoading;
    if (!isNeeded || shownInSession === session) return;
    // Marked before the dialog is requested, so that a second call in the same session doesn't
    // request another one.
    shownInSession = session;
    openWhenFree(() => {
      // The session may have ended by the time this runs; the notice is then dropped rather than
      // shown to somebody who is signed out.
      if (session.aborted) return false;
      return showDialog(({ onClose }) => <EmergencyBannerContent onClose={onClose} />);
    });
  };

  return { showEmergencyBannerIfNeeded };
};

const styles = StyleSheet.create({
  text: { marginBottom: Sizing.spacer.largeBase },
});
