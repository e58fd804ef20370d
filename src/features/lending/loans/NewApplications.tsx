// The products that can be applied for. A row describes its product, and its button opens the application.
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { useDialogs } from '@/ui/modal/useDialogs';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { productIcons } from './loanIcons';
import {
  BusinessLoans,
  getLoanDetailsString,
  type LoanProduct,
  loanProducts,
  PrivateLoans,
} from './loanProducts';
import { useOnLoanPress } from './useOnLoanPress';

/**
 * The fourth paragraph has an extra lead-in, details5, before its bold title, except in Estonian,
 * where the paragraph starts with the title. The numbers are a const tuple, so that the keys built
 * from them are checked as literal translation keys.
 */
const BusinessLoanDetailsText = () => {
  const { t, language } = useTranslation();
  return (
    <View style={styles.paragraphs}>
      {([1, 2, 3, 4] as const).map((number) => (
        <Text key={number} variant="P14" tone="secondary">
          {number === 4 && language !== 'et' ? t('loans.businessLoan.details5') : null}
          <Text variant="P14Bold" tone="primary">
            {t(`loans.businessLoan.title${number}`)}
          </Text>
          {t(`loans.businessLoan.details${number}`)}
        </Text>
      ))}
    </View>
  );
};

/**
 * The row has two separate targets: its icon and title call onDescribe, and its button calls
 * onApply.
 */
interface RowProps {
  product: LoanProduct;
  onDescribe: () => void;
  onApply: () => void;
}

/**
 * The button's visible title is the same in each row, so its label adds the product's name, which
 * tells the buttons apart when they are read out.
 */
const LoanRow = ({ product, onDescribe, onApply }: RowProps) => {
  const { t, language } = useTranslation();
  // The room for the longest word. With less, the button wraps under the title.
  const flexBasis = language === 'ru' ? 196 : 150;
  const { title, automationId } = loanProducts[product];
  return (
    <Paper style={styles.row}>
      <Pressable
        role="button"
        onPress={onDescribe}
        style={({ pressed }) => [styles.product, { flexBasis }, pressed && styles.pressed]}
      >
        <SmallBubble diameter={40}>
          <Icon icon={productIcons[product]} size={20} />
        </SmallBubble>
        <Text variant="P14Bold" style={styles.title}>
          {t(title)}
        </Text>
      </Pressable>
      <View style={styles.apply}>
        <SmallSideButton
          label={`${t('loans.apply')}: ${t(title)}`}
          title={t('loans.apply')}
          onPress={onApply}
          automationId={automationId}
        />
      </View>
    </Paper>
  );
};

/**
 * Both ways to apply end in the same apply function: the button calls it at once, and the
 * description calls it after a confirmation.
 */
export const NewApplications = () => {
  const isCompany = useIsCompany();
  const { run: apply } = useOnLoanPress();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  // The click is reported before the dialog opens, so a description that is closed without
  // applying is counted too. HOME_LOAN is reported as "home_loan".
  const describe = async (product: LoanProduct) => {
    registerMatomoEvent('Loans', `New loan (${product.toLowerCase()}) description clicked`);
    // The business loan has no entry among the description keys, as its text is built from several
    // styled paragraphs. This check also narrows the type, without which getLoanDetailsString
    // wouldn't accept the product.
    const description =
      product === 'BUSINESS_LOAN' ? <BusinessLoanDetailsText /> : t(getLoanDetailsString(isCompany, product));
    // The dialog's only button is the one that applies. Reading the text and leaving is done with
    // the close button.
    const isConfirmed = await confirm({
      buttons: 'confirmOnly',
      title: t(loanProducts[product].title),
      confirmTitle: t('loans.applyApplication'),
      details: description,
      icon: productIcons[product],
      showCloseButton: true,
    });
    // Waits for the dialog's answer, so the application doesn't open while the description is
    // still on screen.
    if (isConfirmed) await apply(product);
  };

  // The order of the rows is the order of the list. Leasing is in both lists, but one list is
  // shown at a time, so the product is unique as a key.
  return (isCompany ? BusinessLoans : PrivateLoans).map((product) => (
    <LoanRow
      key={product}
      product={product}
      onDescribe={() => describe(product)}
      onApply={() => apply(product)}
    />
  ));
};

/**
 * The product part grows to fill the row from its language-dependent basis. When the two don't fit
 * side by side, the button wraps to its own line, and flex-end keeps it at the right edge there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  product: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.medium,
  },
  pressed: { opacity: 0.5 },
  title: { flex: 1 },
  apply: { marginRight: Sizing.spacer.medium, paddingVertical: Sizing.spacer.small },
  paragraphs: { gap: Sizing.spacer.medium },
});
