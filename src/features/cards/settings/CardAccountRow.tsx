/*
 * Shows which account stands behind a card, in one of two forms. A debit card gets a plain row
 * with the account and its owner. A credit card gets an accordion that names the loan account and
 * opens to the agreement, the loan's owner and the servicing account. Both forms use the same
 * account label, looked up among the accounts in the store.
 */
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import { StyleSheet, View } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { CardClass } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/** The account that a debit card draws on, or a credit card's credit account with its agreement. */
export const CardAccountRow = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  // Worked out before the branch, since both forms need it and a hook has to run on every render.
  const accountLabel = getAccountLabel(useAccountsSelector(), card.cardAccount, systemCurrency);
  const icon = <Icon icon={LandmarkIcon} />;

  // Also narrows the type: the loan fields below exist only once debit cards are ruled out. The
  // details are finished text, so their translation is turned off, while the title is a key.
  if (card.cardClass === CardClass.DEBIT)
    return (
      <StateWithIcon
        title="cardsView.cardNumberModal.servicingAccountLabel"
        details={`${accountLabel} ${card.cardAccountOwnerName}`}
        translateDetails={false}
        icon={icon}
        hideRightIcon
      />
    );

  // The agreement line is left out when the card has no agreement number.
  return (
    <AccordionButton
      title="cardsView.cardNumberModal.creditAccount"
      smallDetails={card.loanAccount}
      icon={icon}
      details={
        <View style={styles.details}>
          {card.loanAgreementNumber ? (
            <Text variant="P14Bold">
              {t('cardsView.cardNumberModal.contractNumber', { number: card.loanAgreementNumber })}
            </Text>
          ) : null}
          <Text variant="P14">{card.loanOwnerName}</Text>
          <Text variant="P14">
            {t('cardsView.cardNumberModal.servicingAccountLabel')}
            <Text variant="P14Bold">{accountLabel}</Text>
          </Text>
          <Text variant="P12" tone="secondary">
            {t('cardsView.cardNumberModal.servicingAccountDetails')}
          </Text>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({ details: { flex: 1, gap: Sizing.spacer.macro } });
