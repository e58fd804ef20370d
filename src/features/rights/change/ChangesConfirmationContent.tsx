/*
 * Builds the body of the dialog that asks for consent to a change of rights. Its first paragraph
 * puts the authorizer in bold and goes on with the statement that `kind` selects. The statements
 * are all built at each render, and the lookup then takes one of them. The terms follow only when
 * the caller passes `before`, and the last paragraph holds a link whose target comes from the
 * translations, so it can differ by language.
 */
import { StyleSheet, View } from 'react-native';
import { ProfileType } from '@/core/enumerations';
import { openExternalLink } from '@/core/links/links';
import type { Authority, AuthorityPerson } from '@/core/store/limitsAndRights';
import { useIsCompany, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { GrantedTerms } from './GrantedTerms';
import type { ChangeKind } from './useChangeDialogs';

const fullName = ({ firstName, lastName }: AuthorityPerson) => `${firstName} ${lastName}`;

interface Props {
  authority: Authority;
  kind: ChangeKind;
  /** What an addition or a change starts from. */
  before?: Authority;
}

/** Says in words who grants or ends whose rights, or takes back a change of them. */
export const ChangesConfirmationContent = ({ authority, kind, before }: Props) => {
  const { authorizer, authorized } = authority;
  const { t } = useTranslation();
  const { profileType, personalCode } = useProfileSelector();
  const isCompany = useIsCompany();

  // The two translated pieces stand on either side of the name, so a language can put words before
  // and after it. No space is added here: the translations have to bring the spaces around the
  // name.
  const aroundName = (prefix: string, suffix: string) => (
    <>
      {prefix}
      <Text variant="L14Bold">{fullName(authorized)}</Text>
      {suffix}
    </>
  );

  // When the rights are for the owner of the current profile, one whole translated sentence is
  // used and no name is shown.
  const grant =
    authorized.code === personalCode
      ? t('settings.limitsAndRights.confirmationDetails1yourself')
      : aroundName(
          t('settings.limitsAndRights.confirmationDetails1'),
          t('settings.limitsAndRights.confirmationDetails1Prefix'),
        );
  // A parent may end the child's own rights, or those of somebody else whom they have authorised.
  const termination =
    profileType === ProfileType.AUTHORITY_TYPE_PARENT && authorized.code === personalCode
      ? t('settings.limitsAndRights.revokeChildConfirmation')
      : aroundName(
          t('settings.limitsAndRights.revokeConfirmationDetailsPrefix'),
          t('settings.limitsAndRights.revokeConfirmationDetailsSuffix'),
        );
  const withdrawalOfNew = aroundName(
    t('settings.limitsAndRights.withdrawNewPrefix'),
    t('settings.limitsAndRights.withdrawNewSuffix'),
  );
  const withdrawal = aroundName(
    t('settings.limitsAndRights.withdrawDetailsPrefix'),
    t('settings.limitsAndRights.withdrawDetailsSuffix'),
  );
  // An addition and a change read the same, as both grant rights. The lookup below goes by `kind`,
  // so a new kind of change needs its own entry here.
  const statements = {
    add: grant,
    modify: grant,
    revoke: termination,
    withdraw: withdrawal,
    withdrawNew: withdrawalOfNew,
  };

  // For a company profile the authorizer is shown by the single `name`, otherwise by first and
  // last name. The authorized person is shown by first and last name in both cases.
  return (
    <View style={styles.paragraphs}>
      <Text variant="L14">
        <Text variant="L14Bold">{isCompany ? authorizer.name : fullName(authorizer)}</Text>
        {statements[kind]}
      </Text>
      {before ? <GrantedTerms authority={authority} before={before} /> : null}
      <Text variant="L14">
        {t('settings.limitsAndRights.confirmationDetails2prefix')}
        <Text
          role="link"
          tone="interactive"
          onPress={() => openExternalLink(t('settings.limitsAndRights.confirmationDetails2Link'))}
        >
          {t('settings.limitsAndRights.confirmationDetails2')}
        </Text>
        {t('settings.limitsAndRights.confirmationDetails2suffix')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  paragraphs: { gap: Sizing.spacer.largeBase },
});
