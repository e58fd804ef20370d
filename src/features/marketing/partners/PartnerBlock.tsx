// A partner's loyalty programme, with the modals that describe it and take the consent to join.
import FuelIcon from 'lucide/dist/esm/icons/fuel.mjs';
import ShoppingBasketIcon from 'lucide/dist/esm/icons/shopping-basket.mjs';
import { StyleSheet } from 'react-native';
import { useChange } from '@/banking/requests/useChange';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { Emblem } from '@/features/marketing/Artwork';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Description } from '@/ui/modal/Description';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { TextContent } from '@/ui/text/TextContent';
import { Colors } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { OfferCard } from './OfferCard';
import type { Partner } from './partnerRules';
import { setConsent } from './partners.changes';

/**
 * Looked up by formKey for the card, the modals and the read-only line, so a partner type added to
 * partnerRules needs an entry here as well.
 */
const logos = {
  kutrela: { icon: FuelIcon, color: Colors.secondary.lightGreen },
  ruvo: { icon: ShoppingBasketIcon, color: Colors.secondary.primaryBlue100 },
};

const track = (action: string) => registerMatomoEvent('Partners', action);

/**
 * Shared by PartnerBlock and PartnerLine. The formKey picks the logo and the texts, and with
 * mayJoin false the modal has no button to confirm with, so it can only be read and closed.
 */
const useReadMore = ({ formKey }: Partner) => {
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  /** Resolves with true when the customer wants to join. */
  return ({ mayJoin }: { mayJoin: boolean }) => {
    track(`More info (${formKey})`);
    return confirm({
      icon: <Emblem {...logos[formKey]} />,
      title: t(`partners.${formKey}.readMore.title`),
      details: t(`partners.${formKey}.readMore.description`),
      showCloseButton: true,
      buttons: mayJoin ? 'confirmOnly' : 'none',
      confirmTitle: t(`partners.${formKey}.readMore.buttonText`),
    });
  };
};

interface Props {
  partner: Partner;
}

/**
 * Stands in the footer of the consent dialog and sends the consent itself. As a component of its
 * own it can keep the running state, which shows on the button while the request is under way.
 */
const JoinButton = ({ partner: { id, formKey, name } }: Props) => {
  const { closeAllOpenModals, showToast } = useModalProvider();
  const { t } = useTranslation();
  const { run, isRunning } = useChange(setConsent, {
    name: t('partners.changeNames.joining', { partner: name }),
    select: (data) => data.setConsent,
    fallbackMessage: 'partners.error',
  });

  const join = async () => {
    track(`Join with ${formKey}`);
    // The request takes a list, but joining sends a single consent, always for this partner and
    // always true.
    const outcome = await run({ consent: [{ id, consent: true }] });
    if (!outcome.ok) {
      // A dropped request isn't counted as an unsuccessful joining. In either case the return
      // leaves the dialog as it is, so after a refusal the button can be pressed again.
      if (outcome.error.kind !== 'dropped') track(`Unsuccessful ${formKey} loyality`);
      return;
    }
    track(`${formKey} loyality success`);
    // Done only after success, and before the toast, so that neither the consent dialog nor a
    // description under it stays open for a programme already joined.
    closeAllOpenModals();
    const message = t(`partners.${formKey}.success`);
    // A programme whose success text is empty is joined without a toast.
    if (message) void showToast(message);
  };

  return (
    <PrimaryButton
      title={t(`partners.${formKey}.giveConsent.buttonText`)}
      handleClick={join}
      loading={isRunning}
      style={styles.modalButton}
    />
  );
};

/**
 * Offers two ways to the consent dialog: straight from the card's join button, or through the
 * description. A partner with consent has no join button, no "New!" mark and a description without
 * a confirm button.
 */
export const PartnerBlock = ({ partner }: Props) => {
  const { formKey, name, consent, consentText } = partner;
  const readMore = useReadMore(partner);
  const { showDialog } = useModalProvider();
  const { t } = useTranslation();

  // The dialog's body is the consent text from the bank, in the language that partnerRules chose;
  // the title comes from the application's own texts.
  const askForConsent = () =>
    showDialog(
      () => (
        <Description>
          <TextContent text={consentText} />
        </Description>
      ),
      {
        icon: <Emblem {...logos[formKey]} />,
        title: t(`partners.${formKey}.giveConsent.title`),
        footer: <JoinButton partner={partner} />,
      },
    );

  // Waits for the description to be answered, so the consent dialog never opens while it is still
  // being read. Closing it, or having joined already, ends here; for example, consent true gives
  // mayJoin false.
  const onReadMore = async () => {
    if (!(await readMore({ mayJoin: !consent }))) return;
    track(`Consent to join the ${formKey} loyality program`);
    await askForConsent();
  };

  return (
    <OfferCard
      logo={<Emblem {...logos[formKey]} />}
      name={name}
      details={t(`partners.${formKey}.shortInfo`)}
      isNew={!consent}
    >
      <SecondaryButton
        title={t('partners.readMore')}
        label={`${t('partners.readMore')}: ${name}`}
        handleClick={onReadMore}
        style={styles.half}
      />
      {consent ? null : (
        <PrimaryButton
          title={t('partners.giveConsent')}
          handleClick={askForConsent}
          automationId={`join-${formKey}`}
          style={styles.half}
        />
      )}
    </OfferCard>
  );
};

/** For reading only: a customer without a card can't join. */
export const PartnerLine = ({ partner }: { partner: Partner }) => {
  // The answer of the description is ignored here, since with mayJoin false there is nothing to go
  // on to.
  const readMore = useReadMore(partner);
  const title = useTranslation().t('partners.readMore');
  return (
    <ValueRow
      icon={logos[partner.formKey].icon}
      value={partner.name}
      right={
        <SmallSideButton
          title={title}
          label={`${title}: ${partner.name}`}
          onPress={() => readMore({ mayJoin: false })}
        />
      }
    />
  );
};

/**
 * Two buttons with the half style split the card's row; when the join button is absent, the
 * remaining one fills it.
 */
const styles = StyleSheet.create({
  half: { flex: 1 },
  modalButton: { marginTop: Sizing.spacer.largeBase },
});
