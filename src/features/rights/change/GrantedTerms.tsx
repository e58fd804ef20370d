/*
 * Turns a record into groups of bold lines: the validity, the default rights and limits, the
 * accounts that deviate from them, and the agreement rights that change. Each group is an array of
 * strings that is rendered as one block. `before` serves only for the agreement rights, while the
 * defaults and accounts are described as they will be, whether or not they change.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/core/dates';
import { formatMoney } from '@/core/money/amount';
import { toOneLine } from '@/core/oneLine';
import type { Authority, AuthorityAccount } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { agreements } from '@/features/rights/agreements';
import { limitsToShow } from '@/features/rights/authorityRules';
import { defaultsOf, meansSame } from '@/features/rights/editor/editorRules';
import {
  convertRightsToLocalizedString,
  convertTransactionRightsToLocalizedString,
  limitNames,
} from '@/features/rights/rightsTexts';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  authority: Authority;
  before: Authority;
}

/** For how long somebody gets rights, in which accounts and up to what limits, and which agreement rights change. */
export const GrantedTerms = ({ authority, before }: Props) => {
  const { t } = useTranslation();
  const isCompany = useIsCompany();
  const { dateOfStart, dateOfExpiry, rights, accounts } = authority;
  const defaults = defaultsOf(authority);

  // The first line names the block and its rights, and one line follows for every limit that
  // `limitsToShow` returns. With two such limits the group has three lines. The defaults and an
  // account both fit `block`, so they are worded alike.
  const describe = (name: string, block: typeof defaults) => [
    `${name}: ${convertTransactionRightsToLocalizedString(block.rights, t)}`,
    ...limitsToShow(block, isCompany).map(
      ({ type, amount }) => `${t(`settings.limitsAndRights.${limitNames[type]}`)} ${formatMoney(amount)}`,
    ),
  ];

  /** Accounts can share a name. */
  const nameOf = ({ id, accountName, accountNumber }: AuthorityAccount) =>
    accounts.some((other) => other.id !== id && other.accountName === accountName)
      ? `${accountName} ${accountNumber}`.trim()
      : accountName || accountNumber;

  // An account that means the same as the defaults is left out, since the line for all accounts
  // covers it. With three accounts of which one deviates, and one changed agreement right, there
  // are four groups: validity, defaults, that account and that right. The first line of a group is
  // also its React key, so it has to be unique, which is one more reason to add the number to a
  // shared account name.
  const terms = [
    [
      `${t('settings.limitsAndRights.validFrom')} ${formatDate(dateOfStart)}`,
      dateOfExpiry
        ? `${t('settings.limitsAndRights.validThru')} ${formatDate(dateOfExpiry)}`
        : t('settings.limitsAndRights.noEndDate'),
    ],
    describe(t('settings.limitsAndRights.allAccounts'), defaults),
    ...accounts
      .filter((account) => !meansSame(account, defaults))
      .map((account) => describe(nameOf(account), account)),
    ...agreements
      .filter(({ right }) => rights[right] !== before.rights[right])
      .map(({ right, text }) => [
        `${t(`settings.limitsAndRights.${text}`)}: ${convertRightsToLocalizedString(rights[right], t)}`,
      ]),
  ];

  // The keys use the lines as they were built, and `toOneLine` is applied just to the text on
  // display.
  return (
    <View style={styles.terms}>
      {terms.map((lines) => (
        <View key={lines[0]}>
          {lines.map((line) => (
            <Text key={line} variant="L14Bold">
              {toOneLine(line)}
            </Text>
          ))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ terms: { gap: Sizing.spacer.small } });
