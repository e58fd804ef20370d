// The month's progress towards the card payments that enter a customer in the prize draw.
import { StyleSheet, View } from 'react-native';
import { AdvertiseBanner } from '@/banking/marketing/AdvertiseBanner';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useCustomerNumberSelector, useServerTime } from '@/core/store/selectors';
import { siteAddress } from '@/features/marketing/addresses';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { showOutsidePage } from '@/ui/web/bankPage';
import { getPaybackHiding, PAYBACK_GOAL } from './campaignRules';

const FILL_DURATION = 1000;
/**
 * Indexes from 0 to one below the goal; a goal of 4 would give 0, 1, 2 and 3.
 */
const STEPS = Array.from({ length: PAYBACK_GOAL }, (_, step) => step);

/**
 * Draws one segment for each payment needed. A segment is filled while its index is below done, so
 * 3 payments fill the segments 0, 1 and 2. The value must not exceed the goal, which is also the
 * progress bar's stated maximum.
 */
const Progress = ({ done }: { done: number }) => {
  const { backgroundChamp500, backgroundInteractiveBlue, successContent } = useTheme().colorThemeTokens;
  // Only the background colour is animated, so a new count fades the segments over in one second.
  const transition = useTransition(['backgroundColor'], FILL_DURATION);
  const { t } = useTranslation();
  const label = t('payback.banner.progress');
  // Equality is enough because PayBackBanner caps the value. If the goal were 10, a count of 12
  // would arrive as 10 and get the success colour.
  const filled = done === PAYBACK_GOAL ? successContent : backgroundInteractiveBlue;

  return (
    <View style={styles.progress}>
      <View
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={PAYBACK_GOAL}
        aria-valuenow={done}
        style={styles.row}
      >
        {STEPS.map((step) => (
          <MotionView
            key={step}
            style={[styles.step, transition, { backgroundColor: step < done ? filled : backgroundChamp500 }]}
          />
        ))}
      </View>
      <View style={styles.row}>
        <Text variant="P12" tone="secondary">
          {label}
        </Text>
        <Text variant="P12Bold">{`${done}/${PAYBACK_GOAL}`}</Text>
      </View>
    </View>
  );
};

export const PayBackBanner = ({ count }: { count: number }) => {
  const customerNumber = useCustomerNumberSelector();
  const serverTime = useServerTime();
  const modals = useModalProvider();
  const { t, language } = useTranslation();

  const readMore = () => {
    registerMatomoEvent('PayBack', 'Open PayBack webview');
    void showOutsidePage(modals, siteAddress('payback', language));
  };

  // Stores how long the banner stays away for this customer. HomeAdvertisements reads the same two
  // records to decide whether to show it.
  const close = () => {
    registerMatomoEvent('PayBack', 'Close payback banner');
    // The payment count and the server's time decide the hiding. The end date is stored in each
    // case, the month only when there is one.
    const { hideUntil, hiddenMonth } = getPaybackHiding(count, serverTime);
    // Builds on the stored records, so other customers' entries stay. Without a month to hide, the
    // record of months is passed through unchanged.
    changeConfiguration(({ payBackHideUntilDate: dates, payBackPermanentlyHiddenMonth: months }) => ({
      payBackHideUntilDate: { ...dates, [customerNumber]: hideUntil },
      payBackPermanentlyHiddenMonth:
        hiddenMonth === undefined ? months : { ...months, [customerNumber]: hiddenMonth },
    }));
  };

  // The text is chosen by the full count, while the progress bar gets the capped one.
  return (
    <AdvertiseBanner
      title={t('payback.banner.title')}
      details={t(count >= PAYBACK_GOAL ? 'payback.banner.detailsCompleted' : 'payback.banner.details')}
      buttonTitle={t('payback.banner.button')}
      onPress={readMore}
      onClose={close}
      besideButton={<Progress done={Math.min(count, PAYBACK_GOAL)} />}
    />
  );
};

/**
 * The steps share the row's width equally, whatever the goal is. Their radius of 3 is half their
 * height, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  progress: { flex: 1, gap: Sizing.spacer.macro },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Sizing.spacer.macro },
  step: { flex: 1, height: 6, borderRadius: 3 },
});
