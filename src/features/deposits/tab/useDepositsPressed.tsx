// Opens the flow of a kind of deposit.
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { getDepositIcon } from '@/banking/deposits/depositDisplay';
import { type DepositOpeningOption, DepositTypeCode } from '@/banking/deposits/depositRecords';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { includesKind, kindTexts, type OpenableKind } from './tabRules';

/**
 * The hook only prepares the function. Nothing is opened until that is called with a kind, and the
 * screens are opened without parameters.
 */
export const useDepositsPressed = () => {
  const navigation = useNavigation();
  return (kind: OpenableKind) => {
    // The last branch takes whatever the first two leave, which is the child deposit. A kind added
    // to kindTexts would land there too until it has a branch of its own.
    if (kind === DepositTypeCode.DIGITAL_SAVER) navigation.navigate('RegisterDigitalSaverViewScreen');
    else if (kind === DepositTypeCode.TERM) navigation.navigate('CreateDeposit');
    else navigation.navigate('ChildCreateDeposit');
  };
};

/**
 * The order here is the order in the dialog. The names go only into tracking, while the user reads
 * the translations found through kindTexts.
 */
const choices = [
  { kind: DepositTypeCode.DIGITAL_SAVER, name: 'Coinvale', automationId: AutomationIds.deposits.coinvale },
  {
    kind: DepositTypeCode.CHILD,
    name: 'Children´s deposit',
    automationId: AutomationIds.deposits.childDeposit,
  },
  { kind: DepositTypeCode.TERM, name: 'Term deposit', automationId: AutomationIds.deposits.termDeposit },
];

/** Asks for the kind, where the bank offers more than one. */
export const useAddDeposit = (options: DepositOpeningOption[]) => {
  const openKind = useDepositsPressed();
  const { choose } = useDialogs();
  const { t } = useTranslation();

  return async () => {
    track('New deposit button (list view) cliked');
    // With one option or none there is nothing to ask, so the term deposit opens at once.
    if (options.length <= 1) return openKind(DepositTypeCode.TERM);
    // The term deposit stays in the dialog even when the options lack it. The others appear only
    // if the bank offers them: options of a digital saver and a term deposit give two rows,
    // without the child deposit.
    const offered = choices.filter(
      ({ kind }) => kind === DepositTypeCode.TERM || includesKind(options, kind),
    );
    // The promise settles with the whole choice, not just its kind, because the name is needed for
    // tracking afterwards.
    const chosen = await choose<(typeof choices)[number]>(
      (pick) => (
        <View style={styles.choices}>
          {offered.map((choice) => (
            <ValueRow
              key={choice.kind}
              onWhite
              icon={getDepositIcon(choice.kind)}
              value={t(`deposits.${kindTexts[choice.kind]}.title`)}
              hint={t(`deposits.${kindTexts[choice.kind]}.btnDescription`)}
              onPress={() => pick(choice)}
              automationId={choice.automationId}
            />
          ))}
        </View>
      ),
      { title: t('deposits.chooseDeposit'), status: 'info' },
    );
    // Without a choice the user stays where they were, and no choice is tracked.
    if (!chosen) return;
    track(`New ${chosen.name} (Modal view) button clicked`);
    openKind(chosen.kind);
  };
};

const styles = StyleSheet.create({ choices: { gap: Sizing.spacer.small } });
