import { StyleSheet, View } from 'react-native';
import { CustomerType, ProfileType } from '@/core/enumerations';
import { openExternalLink } from '@/core/links/links';
import type { Authority, AuthorityPerson } from '@/core/store/limitsAndRights';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

const fullName = ({ firstName, lastName }: AuthorityPerson) => `${firstName} ${lastName}`;

interface Props {
  authority: Authority;
  isRevoke: boolean;
}

/** Says in words who grants or ends whose rights. */
export const ChangesConfirmationContent = ({ authority: { authorizer, authorized }, isRevoke }: Props) => {
  const { t } = useTranslation();
  const { customerType, profileType, personalCode } = useProfileSelector();

  const aroundName = (before: string, after: string) => (
    <>
      {before}
      <Text variant="L14Bold">{fullName(authorized)}</Text>
      {after}
    </>
  );

  const grant =
    authorized.code === personalCode
      ? t('settings.limitsAndRights.confirmationDetails1yourself')
      : aroundName(
          t('settings.limitsAndRights.confirmationDetails1'),
          t('settings.limitsAndRights.confirmationDetails1Prefix'),
        );
  const termination =
    profileType === ProfileType.AUTHORITY_TYPE_PARENT
      ? t('settings.limitsAndRights.revokeChildConfirmation')
      : aroundName(
          t('settings.limitsAndRights.revokeConfirmationDetailsPrefix'),
          t('settings.limitsAndRights.revokeConfirmationDetailsSuffix'),
        );

  return (
    <View style={styles.paragraphs}>
      <Text variant="L14">
        <Text variant="L14Bold">
          {customerType === CustomerType.COMPANY ? authorizer.name : fullName(authorizer)}
        </Text>
        {isRevoke ? termination : grant}
      </Text>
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
