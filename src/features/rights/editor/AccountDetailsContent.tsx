/*
 * Stacks one block for the defaults and one for each account, all made by the same component. The
 * first gets no `account`, which is what makes it edit the defaults. The blocks share `onEdit` and
 * `wrong`, so their edits and field errors end up with the one screen that owns them.
 */
import { StyleSheet, View } from 'react-native';
import type { Authority } from '@/core/store/limitsAndRights';
import { MoreInfoButton } from '@/features/rights/MoreInfoButton';
import { Sizing } from '@/ui/theme/sizing';
import { AccountLimitsAndRights } from './AccountLimitsAndRights';
import type { AuthorityEdit } from './editorRules';
import type { useWrongLimits } from './useWrongLimits';

interface Props {
  authority: Authority;
  onEdit: (edit: AuthorityEdit) => void;
  wrong: ReturnType<typeof useWrongLimits>;
}

/** The editor of usage rights and limits: the defaults, then each account. */
export const AccountDetailsContent = (props: Props) => (
  <View style={styles.blocks}>
    <MoreInfoButton topic="limitsAndUsageRights" />
    <AccountLimitsAndRights {...props} />
    {props.authority.accounts.map((account) => (
      <AccountLimitsAndRights key={account.id} account={account} {...props} />
    ))}
  </View>
);

const styles = StyleSheet.create({ blocks: { gap: Sizing.spacer.base } });
