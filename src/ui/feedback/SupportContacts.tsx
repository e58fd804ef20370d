/*
 * Builds a sentence from translated words and two pressable links, which show the same constants
 * that they call or write to.
 */
import { call, sendMail } from '@/core/links/links';
import { CUSTOMER_SUPPORT_MAIL, CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';

/** A sentence, for use inside a `Text`. */
export const SupportContacts = () => {
  // JSX drops the line breaks between these parts, so any spaces around the links have to come
  // from the translations.
  const { t } = useTranslation();
  return (
    <>
      {t('noAccountRightsDisclaimer')}
      <Text role="link" tone="interactive" onPress={() => call(CUSTOMER_SUPPORT_NUMBER)}>
        {CUSTOMER_SUPPORT_NUMBER}
      </Text>
      {t('or')}
      <Text role="link" tone="interactive" onPress={() => sendMail(CUSTOMER_SUPPORT_MAIL)}>
        {CUSTOMER_SUPPORT_MAIL}
      </Text>
    </>
  );
};
