// The layout of a list row with an amount: a transaction, or a payment that is still to be made.
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AmountLine } from '@/ui/lists/AmountLine';
import { ListRow } from '@/ui/lists/ListRow';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, Sizing } from '@/ui/theme/sizing';

interface Props extends ComponentProps<typeof ListRow> {
  /** The avatar, with any badge positioned over it. */
  icon: ReactNode;
  /** Usually a `RowAmount`. */
  amount: ReactNode;
  /** The title and the lines under it. */
  children: ReactNode;
}

export const MoneyRow = ({ icon, amount, children, ...row }: Props) => (
  <ListRow {...row}>
    <View>{icon}</View>
    <AmountLine amount={amount} narrowestTexts={NARROWEST_TEXTS} gap={Sizing.spacer.micro}>
      {children}
    </AmountLine>
  </ListRow>
);

interface AmountProps {
  text: string;
  currency: string;
  tone?: 'primary' | 'secondary' | 'error';
}

export const RowAmount = ({ text, currency, tone = 'primary' }: AmountProps) => {
  const { t } = useTranslation();
  return (
    <View style={styles.amount}>
      {text ? (
        // On a narrow screen, larger digits would push an amount in the thousands below its name.
        <Text variant={IS_NARROW ? 'P14Bold' : 'P16Bold'} tone={tone}>
          {text}
        </Text>
      ) : null}
      <Text variant="L12Tight" tone={tone === 'error' ? 'error' : 'secondary'}>
        {text ? currency : t('statementView.noAmount')}
      </Text>
    </View>
  );
};

/** In points. */
const NARROWEST_TEXTS = 90;

const styles = StyleSheet.create({
  amount: { alignItems: 'flex-end', marginLeft: 'auto' },
});
