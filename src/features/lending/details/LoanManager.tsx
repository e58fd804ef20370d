import MailIcon from 'lucide-react-native/icons/mail';
import PhoneIcon from 'lucide-react-native/icons/phone';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { call, sendMail } from '@/core/links/links';
import { formatInitials } from '@/core/names';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { FINGER } from '@/ui/theme/touchArea';
import { managerPhone, managerPhotoAddress } from './detailTexts';

const PHOTO_SIZE = 56;

const Contact = ({
  icon,
  text,
  onPress,
}: {
  icon: IconSource;
  text: string;
  onPress: (text: string) => void;
}) =>
  text ? (
    <Pressable role="link" onPress={() => onPress(text)} style={styles.row}>
      <Icon icon={icon} size={18} tone="interactive" />
      <Text variant="P14Bold" tone="interactive" style={styles.fill}>
        {text}
      </Text>
    </Pressable>
  ) : null;

export const LoanManager = ({
  name,
  phoneNumber,
  email,
}: {
  name: string;
  phoneNumber: string;
  email: string;
}) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  return (
    <Paper style={styles.card}>
      <View style={[styles.row, styles.person]}>
        <View aria-hidden style={[styles.picture, { backgroundColor: backgroundChampDefault }]}>
          <Text variant="P18Bold">{formatInitials(name)}</Text>
          {/* Covers the initials once it has loaded. Not every manager has a photo. */}
          <Image source={{ uri: managerPhotoAddress(name) }} style={StyleSheet.absoluteFill} />
        </View>
        <View style={styles.fill}>
          <Text variant="P12" tone="secondary">
            {t('loans.loanManager')}
          </Text>
          <Text variant="P16Bold">{name}</Text>
        </View>
      </View>
      <Contact icon={MailIcon} text={email} onPress={sendMail} />
      <Contact icon={PhoneIcon} text={managerPhone(phoneNumber)} onPress={call} />
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base, paddingBottom: Sizing.spacer.small },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium, minHeight: FINGER },
  person: { marginBottom: Sizing.spacer.small },
  fill: { flex: 1 },
  picture: {
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    borderRadius: PHOTO_SIZE,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
