/*
 * Lists the messages of one type, either those from the bank or those the customer sent. The
 * parent gives both lists the same query, and each filters out its own rows before `QueryView`
 * decides whether to show the list, an empty state or a failure. A press hands the whole message
 * back to the parent.
 */
import InboxIcon from 'lucide/dist/esm/icons/inbox.mjs';
import SendIcon from 'lucide/dist/esm/icons/send.mjs';
import { StyleSheet, View } from 'react-native';
import { formatDateWithTime } from '@/core/dates';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { NotificationDot } from '@/ui/feedback/Badge';
import { QueryView } from '@/ui/feedback/QueryView';
import { ListRow } from '@/ui/lists/ListRow';
import { RowList } from '@/ui/lists/RowList';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { type BankMessage, getTitleByLanguage, isUnread, type MessageType } from './messageRules';

/**
 * The keys are the values of `MessageType`, so a new type also needs an entry here before
 * `emptyStates[type]` compiles.
 */
const emptyStates = {
  BANK: { icon: InboxIcon, title: 'noActivity.noReceivedMessages' },
  CUSTOMER: { icon: SendIcon, title: 'noActivity.noSentMessages' },
} as const;

const MessageBlock = ({ message, onPress }: { message: BankMessage; onPress: () => void }) => {
  const { errorContent } = useTheme().colorThemeTokens;
  const { language } = useTranslation();
  const spoken = useSpokenText();
  // An unread message differs in two ways, bold text and a dot. The dot has a spoken label,
  // because a screen reader can't convey colour or weight.
  const unread = isUnread(message);
  return (
    <ListRow onPress={onPress}>
      <View style={styles.texts}>
        <Text variant={unread ? 'P16Bold' : 'P16'}>{getTitleByLanguage(message, language)}</Text>
        <Text variant="L12" tone="secondary">
          {formatDateWithTime(message.messageTime)}
        </Text>
      </View>
      {unread ? (
        <View role="img" aria-label={spoken('unread')}>
          <NotificationDot color={errorContent} />
        </View>
      ) : null}
    </ListRow>
  );
};

interface Props {
  query: BankQuery<BankMessage[]>;
  type: MessageType;
  onMessagePress: (message: BankMessage) => void;
}

export const MessagesPane = ({ query, type, onMessagePress }: Props) => {
  const { t } = useTranslation();
  const { icon, title } = emptyStates[type];
  // Missing data stays undefined instead of becoming an empty array. That keeps "not loaded" apart
  // from "loaded, but none of this type", so a failed load doesn't claim that there are no
  // messages. The rest of the query, such as its error, is passed on unchanged.
  const data = query.data?.filter(({ messageType }) => messageType === type);
  return (
    <View style={styles.pane}>
      <QueryView query={{ ...query, data }} empty={{ icon, title: t(title) }} style={styles.notice}>
        {(rows) => (
          <RowList
            sections={[{ key: type, rows }]}
            keyOf={({ messageId }) => messageId}
            renderRow={(message) => (
              <MessageBlock message={message} onPress={() => onMessagePress(message)} />
            )}
          />
        )}
      </QueryView>
    </View>
  );
};

const styles = StyleSheet.create({
  pane: { flex: 1, paddingTop: Sizing.spacer.small },
  notice: { marginHorizontal: Sizing.spacer.base },
  texts: { flex: 1 },
});
