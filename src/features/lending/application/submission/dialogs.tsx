// What an applicant confirms and consents to before the application is sent.

import FileCheckIcon from 'lucide/dist/esm/icons/file-check.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FINANCE_DEPARTMENT_MAIL } from '@/core/network/endpoints';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Description } from '@/ui/modal/Description';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { Sheet } from '@/ui/modal/Sheet';
import { Bullet } from '@/ui/text/Bullet';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { WebViewContent } from '@/ui/web/WebViewContent';

/**
 * Matches the `confirmations` and `question` objects of `useTaxConsent`, which are spread into the
 * dialogs. The dialogs keep no state: `visible` stays as it is until the caller changes it.
 */
interface Props {
  visible: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/**
 * What the two consent dialogs may set for themselves. The decline text and the close button are
 * fixed in `ConsentDialog`, so that both look alike.
 */
type ConsentProps = Props &
  Pick<ComponentProps<typeof QuestionDialog>, 'title' | 'icon' | 'confirmTitle' | 'disabled' | 'children'>;

/**
 * Translates `onCancel` into the `onDecline` of `QuestionDialog`. `visible` and `onConfirm` travel
 * on in `question`, so a prop added to `ConsentProps` reaches the dialog without a change here.
 */
const ConsentDialog = ({ onCancel, children, ...question }: ConsentProps) => {
  const { t } = useTranslation();
  return (
    <QuestionDialog
      {...question}
      declineTitle={t('cardsView.ordering.confirm.no')}
      onDecline={onCancel}
      showCloseButton
    >
      <Description>{children}</Description>
    </QuestionDialog>
  );
};

/**
 * Markup, not plain text: it has to go through `replaceLinksInMessage` to become a link. The full
 * stop stands outside the anchor and so isn't part of the link.
 */
const financeLink = `<a href="mailto:${FINANCE_DEPARTMENT_MAIL}">${FINANCE_DEPARTMENT_MAIL}</a>.`;

/**
 * The dialog stays open while the bank is asked for the consent. `loading` is then passed on as
 * `disabled`, against a second confirmation, and cancelling in that time aborts the query.
 */
export const CreditCardConfirmationsModal = ({
  visible,
  loading,
  ...actions
}: Props & { loading?: boolean }) => {
  const isCompany = useIsCompany();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const { textIconInteractive } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  // A company confirms three statements, a private customer five. The fifth is put together from
  // texts 5 and 6 with the mail link between them, so translations of those two must read as one
  // passage around an address.
  const statements = isCompany
    ? ([1, 2, 3] as const).map((number) => t(`cardsView.ordering.confirmations.business.${number}`))
    : [
        ...([1, 2, 3, 4] as const).map((number) => t(`cardsView.ordering.confirmations.${number}`)),
        t('cardsView.ordering.confirmations.5') + financeLink + t('cardsView.ordering.confirmations.6'),
      ];

  // The statement itself is the React key, so no two statements in a list may have the same text.
  return (
    <ConsentDialog
      visible={visible}
      {...actions}
      icon={FileCheckIcon}
      title={t('cardsView.ordering.confirmationsTitle')}
      confirmTitle={t('prompt.confirm')}
      disabled={loading}
    >
      <View style={styles.list}>
        <Text variant="P14Bold">{t('cardsView.ordering.iConfirm')}</Text>
        {statements.map((statement) => (
          <Bullet key={statement}>
            {replaceLinksInMessage(statement, undefined, { color: textIconInteractive })}
          </Bullet>
        ))}
      </View>
    </ConsentDialog>
  );
};

/**
 * Asks whether the applicant agrees to go on to the consent page. Agreeing here gives no consent
 * yet; it only opens the page.
 */
export const TaxesConsentsModal = ({ visible, ...actions }: Props) => {
  const { t } = useTranslation();
  return (
    <ConsentDialog
      visible={visible}
      {...actions}
      icon={LandmarkIcon}
      title={t('cardsView.ordering.taxesConsentTitle')}
      confirmTitle={t('cardsView.ordering.confirm.yes')}
    >
      <Text variant="L14">{t('cardsView.ordering.taxesConsent.1').trim()}</Text>
      <TextContent text={t('cardsView.ordering.taxesConsent.2')} />
    </ConsentDialog>
  );
};

/** The state register's page. It gets no token, and the bank is asked for the result once it has closed. */
export const RiaConsentWebViewSheet = ({
  uri,
  visible,
  onClose,
}: {
  /**
   * Empty until the bank has answered with an address, which happens before `visible` can become
   * true.
   */
  uri: string;
  visible: boolean;
  /**
   * Has to set `visible` to false, as the guard on `onLeaving` below relies on it.
   */
  onClose: () => void;
}) => {
  const title = useTranslation().t('cardsView.ordering.taxesConsentTitle');
  // `onLeaving` reports only while the sheet is still meant to be visible. When the owner has
  // already hidden it, the leaving is just the consequence, and reporting it again would start a
  // second request for the consent.
  return (
    <Sheet name={title} visible={visible} onLeaving={() => visible && onClose()}>
      <WebViewContent title={title} uri={uri} token="" noHeader />
    </Sheet>
  );
};

const styles = StyleSheet.create({ list: { gap: Sizing.spacer.small } });
