// The deposit campaign's advertisements: a banner in the settings and a block among the offers.
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import { View } from 'react-native';
import { AdvertiseBanner, BANNER_PICTURE_SIZE } from '@/banking/marketing/AdvertiseBanner';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useAction } from '@/banking/requests/useAction';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { formatDate, nowInModelFormat, toCalendarDay } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { failure } from '@/core/graphql/request';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useCustomerNumberSelector, useServerTime } from '@/core/store/selectors';
import { Emblem } from '@/features/marketing/Artwork';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Colors } from '@/ui/theme/palette';
import { showBankPage, textAt } from '@/ui/web/bankPage';
import { withProfileId } from '@/ui/web/linkTargets';
import {
  DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE,
  depositCampaignHasTime,
  getDepositCampaignHideUntil,
  getHighestDepositCampaign,
  isHiddenUntil,
} from './campaignRules';

const track = (action: string) => registerMatomoEvent('Deposit campaign', action);

const endDate = formatDate(DEPOSIT_CAMPAIGN_ADVERTISEMENT_ENDDATE);
/**
 * Depends on no campaign data, so one element serves both the banner and the block.
 */
const picture = <Emblem icon={PercentIcon} color={Colors.secondary.lightGreen} size={BANNER_PICTURE_SIZE} />;

/**
 * Shared by the banner and the block, which differ only in the action they report. The run it
 * returns opens the bank's deposit page for the current customer and acts on the message that the
 * page leaves behind.
 */
const useOpenDepositCampaign = (acceptedAction: string) => {
  const modals = useModalProvider();
  const customerNumber = useCustomerNumberSelector();
  const { t } = useTranslation();

  return useAction(async (bank) => {
    track(acceptedAction);
    emit(Events.CLOSE_MODAL);
    const targetUrl = withProfileId(`${IBANK_ROOT}/deposits${t('ibankLangSuffix')}`, customerNumber);
    // Turns both outcomes into values. A page closed without a message gives an object holding
    // undefined, while a failed one gives plain undefined, so the check below can tell them apart.
    const page = await showBankPage(modals, { targetUrl, bank }).then(
      (message) => ({ message }),
      () => undefined,
    );
    // Only a page that failed ends as a failure for useAction. Closing it without a message is a
    // normal end and returns undefined further down.
    if (!page) {
      track('Deposit handover for webview failed');
      return failure('refused');
    }
    if (page.message) track('June 2024 Deposit agreement concluded');
    track('Deposit webview closed');
    // Only the status OK reloads the deposits, changes the tab and shows the success toast.
    if (textAt(page.message, 'status') !== 'OK') return undefined;
    emit(Events.RETECH_DEPOSITS);
    rootNavigation.navigate('moreTab');
    void modals.showToast(t('deposits.success'), ToastStyle.SUCCESS);
    return undefined;
  }).run;
};

/**
 * The empty list stands in until the profile data has arrived, and when it holds no campaigns.
 */
const useHighestCampaign = () =>
  getHighestDepositCampaign(useGetAdditionalProfileData().data?.customerDepositCampaigns ?? []);

// A banner grows to fill its parent, so each of these has a parent of its own.
const Banner = () => {
  const campaign = useHighestCampaign();
  const open = useOpenDepositCampaign('June 2024 Deposit animated AD accepted');
  const customerNumber = useCustomerNumberSelector();
  const serverTime = useServerTime();
  // Dates are kept by customer number, so closing the banner for one customer leaves it visible
  // for another on the same device.
  const hideUntil = useConfiguration('depositCampaignSettingsHideUntilDate')[customerNumber];
  const { t } = useTranslation();
  // Stays below all the hooks, because React needs the same hook calls on each render.
  if (!campaign || isHiddenUntil(hideUntil, serverTime)) return null;

  const close = () => {
    track('June 2024 Deposit animated AD declined');
    track('Close deposit campaign banner in settings');
    // The hiding period is worked out from the campaign's own end date. If that gives no calendar
    // day, the current time takes its place.
    const until = getDepositCampaignHideUntil(toCalendarDay(campaign.dateTo) ?? nowInModelFormat());
    // Works from the stored dates and replaces one entry. With a date A stored for customer 1,
    // closing the banner as customer 2 with a date B leaves A for 1 and B for 2.
    changeConfiguration(({ depositCampaignSettingsHideUntilDate: dates }) => ({
      depositCampaignSettingsHideUntilDate: { ...dates, [customerNumber]: until },
    }));
  };

  return (
    <View>
      <AdvertiseBanner
        title={t('depositCampaign.menuBanner.title', { percentage: campaign.percentage })}
        details={t('depositCampaign.menuBanner.details', { dateTo: endDate })}
        buttonTitle={t('depositCampaign.banner.button')}
        picture={picture}
        onPress={() => open()}
        onClose={close}
      />
    </View>
  );
};

/**
 * Has no close button and does not look at the hiding date, so closing the banner in the settings
 * leaves this block in place.
 */
const Block = () => {
  const campaign = useHighestCampaign();
  const open = useOpenDepositCampaign('June 2024 Deposit offer accepted');
  const { t } = useTranslation();
  if (!campaign) return null;
  return (
    <View>
      <AdvertiseBanner
        title={t('partners.depositCampaign.title', { percentage: campaign.percentage })}
        details={t('partners.depositCampaign.details', { date: endDate })}
        buttonTitle={t('partners.depositCampaign.buttonText')}
        picture={picture}
        onPress={() => open()}
      />
    </View>
  );
};

// Outside the campaign's window, neither requests anything.
export const DepositCampaignBanner = () => (depositCampaignHasTime(useServerTime()) ? <Banner /> : null);
/**
 * The window is checked out here because mounting the inner component is what starts its request,
 * and its hooks could not be skipped from within.
 */
export const DepositCampaignBlock = () => (depositCampaignHasTime(useServerTime()) ? <Block /> : null);
