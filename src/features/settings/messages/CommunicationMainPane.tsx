/*
 * Shows the first pane of the messages sheet: content cards, a notice if the messages failed to
 * load, three rows and two buttons in the footer. It only reads the query and passes the chosen
 * step to its parent, which does the moving. A failed load doesn't block anything here, because
 * the rows and the buttons are rendered whatever state the query is in.
 */
import HeadsetIcon from 'lucide/dist/esm/icons/headset.mjs';
import InboxIcon from 'lucide/dist/esm/icons/inbox.mjs';
import SendIcon from 'lucide/dist/esm/icons/send.mjs';
import { ContentCardsBlock } from '@/banking/marketing/ContentCardsBlock';
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Badge } from '@/ui/feedback/Badge';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { CommunicationSteps } from './communicationFlow';
import { type BankMessage, isUnread } from './messageRules';

const { RECEIVED, SENT, CONTACTS, NEW, FEEDBACK } = CommunicationSteps;

/**
 * The rows appear in this order. `action` is the fixed name reported to analytics, while `title`
 * is a translation key and so reads differently in each language.
 */
const entries = [
  {
    step: RECEIVED,
    title: 'communicationWithBank.receivedMessages',
    icon: InboxIcon,
    action: 'Received messages button click',
  },
  {
    step: SENT,
    title: 'communicationWithBank.sentMessages',
    icon: SendIcon,
    action: 'Sent messages button click',
  },
  {
    step: CONTACTS,
    title: 'communicationWithBank.contacts.title',
    icon: HeadsetIcon,
    action: 'Contacts button click',
  },
] as const;

interface Props {
  query: BankQuery<BankMessage[]>;
  onButtonPress: (step: CommunicationSteps) => void;
}

export const CommunicationMainPane = ({ query, onButtonPress }: Props) => {
  const { t } = useTranslation();
  // Missing data counts as zero, so no badge shows until messages have arrived. Sent messages
  // never count: two unread and one read from the bank, plus one sent, give 2.
  const unreadCount = query.data?.filter(isUnread).length ?? 0;
  const newMessageTitle = t('communicationWithBank.sendMessageButton');

  // Expects a title that is already translated, so the rows call `t` first. The feedback button
  // goes straight to `onButtonPress` and reports no event.
  const open = (step: CommunicationSteps, action: string, title: string) => {
    registerMatomoEvent('Communication with bank', action, title);
    onButtonPress(step);
  };

  return (
    <StepLayout
      footer={
        <>
          <PrimaryButton
            title={newMessageTitle}
            handleClick={() => open(NEW, 'Send new message button click', newMessageTitle)}
          />
          <TransparentButton
            title={t('communicationWithBank.feedbackButton')}
            handleClick={() => onButtonPress(FEEDBACK)}
            brandedButton
          />
        </>
      }
    >
      <ContentCardsBlock type={ContentCardPlacings.MESSAGES} />
      {query.error ? <LoadingFailed compact message={query.error.message} onRetry={query.refetch} /> : null}
      {entries.map(({ step, title, icon, action }) => (
        <SettingsRow
          key={step}
          title={title}
          icon={<Icon icon={icon} />}
          rightSideElement={step === RECEIVED && unreadCount > 0 ? <Badge value={unreadCount} /> : null}
          onPress={() => open(step, action, t(title))}
        />
      ))}
    </StepLayout>
  );
};
