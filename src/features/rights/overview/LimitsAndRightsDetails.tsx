/*
 * Lays out one authority: buttons to revoke or edit it, a note on its change, the person, the
 * account rights with their limits, and the agreement rights. It changes nothing itself; the
 * buttons call back to the parent, which runs the action and reports it through `isBusy`. The
 * account part starts with a row for the defaults, followed by the accounts that have settings of
 * their own, and each row opens its details in a dialog.
 */
import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import UserXIcon from 'lucide/dist/esm/icons/user-x.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Authority } from '@/core/store/limitsAndRights';
import { AgreementsInfoContainer } from '@/features/rights/AgreementsInfoContainer';
import { accountsWithOwnSettings, getChangeReason } from '@/features/rights/authorityRules';
import { DetailsBasicInfo } from '@/features/rights/DetailsBasicInfo';
import { MoreInfoButton } from '@/features/rights/MoreInfoButton';
import { RightRow } from '@/features/rights/RightRow';
import { convertTransactionRightsToLocalizedString } from '@/features/rights/rightsTexts';
import { Section } from '@/features/rights/Section';
import { useTranslation } from '@/i18n/useTranslation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Dialog } from '@/ui/modal/Dialog';
import { Sizing } from '@/ui/theme/sizing';
import { Typography } from '@/ui/theme/typography';
import { type AccountInfo, LimitsAndRightsAccountInfoModal } from './LimitsAndRightsAccountInfoModal';

/**
 * Each row keeps its own open state, so the parent needn't know which dialog is showing. Empty
 * parts are dropped before joining: an account named "Savings" reads "Savings · " and its right,
 * while the row for all accounts, which has no name, shows the right without a separator.
 */
const AccountRow = ({ title, info }: { title: string; info: AccountInfo }) => {
  const [isOpen, setOpen] = useState(false);
  const { t } = useTranslation();
  return (
    <>
      <RightRow
        title={title}
        details={[info.accountName, convertTransactionRightsToLocalizedString(info.rights, t)]
          .filter(Boolean)
          .join(' · ')}
        onPress={() => setOpen(true)}
      />
      <Dialog visible={isOpen} onClose={() => setOpen(false)} title={title} icon={WalletIcon}>
        <LimitsAndRightsAccountInfoModal {...info} />
      </Dialog>
    </>
  );
};

interface Props {
  authority: Authority;
  onEdit: () => void;
  onRevoke: () => void;
  /** A revocation is under way. */
  isBusy: boolean;
}

export const LimitsAndRightsDetails = ({ authority, onEdit, onRevoke, isBusy }: Props) => {
  const { t, language } = useTranslation();
  // The reason comes in the user's language, and without one there is no banner.
  const note = getChangeReason(authority, language);
  const { canChange, canRevoke, rights, limits, availableLimits } = authority;

  // Both buttons are built here, so they look alike and are disabled together. While a revocation
  // runs, neither a second one nor an edit can be started from them.
  const action = (title: string, icon: IconSource, onPress: () => void) => (
    <SecondaryButton
      title={title}
      icon={<Icon icon={icon} size={16} />}
      handleClick={onPress}
      disabled={isBusy}
      style={styles.action}
      titleStyle={Typography.paragraphText.P14Bold}
    />
  );

  // The button row is left out when neither action is allowed, so that it takes up no gap. The
  // first account row is put together from the default right and the authority's own limits. The
  // others are keyed by id and not by account number, which is just their title.
  return (
    <View style={styles.details}>
      {canRevoke || canChange ? (
        <View style={styles.actions}>
          {canRevoke ? action(t('settings.limitsAndRights.revoke'), UserXIcon, onRevoke) : null}
          {canChange ? action(t('settings.limitsAndRights.edit'), PencilIcon, onEdit) : null}
        </View>
      ) : null}
      {note ? <InfoBanner text={note} /> : null}
      <Section title={t('settings.limitsAndRights.user')}>
        <DetailsBasicInfo authority={authority} />
      </Section>
      <Section isDivided title={t('settings.limitsAndRights.limitsAndUsageRights')}>
        <MoreInfoButton topic="limitsAndUsageRights" />
        <View>
          <AccountRow
            title={t('settings.limitsAndRights.allAccounts')}
            info={{ rights: rights.defaultAccountRights, limits, availableLimits }}
          />
          {accountsWithOwnSettings(authority).map((account) => (
            <AccountRow key={account.id} title={account.accountNumber} info={account} />
          ))}
        </View>
      </Section>
      <Section isDivided title={t('settings.limitsAndRights.agreementRights')}>
        <AgreementsInfoContainer authority={authority} />
      </Section>
    </View>
  );
};

/**
 * `flex: 1` splits the width evenly between two buttons and gives a single one all of it.
 */
const styles = StyleSheet.create({
  details: { gap: Sizing.spacer.base, paddingTop: Sizing.spacer.small },
  actions: { flexDirection: 'row', gap: Sizing.spacer.small },
  action: { flex: 1 },
});
