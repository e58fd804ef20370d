import { useRef } from 'react';
import { Events } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { selectProfile } from '@/core/store/profile';
import { dispatch, getState } from '@/core/store/store';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { type BankMessage, isUnread } from './messageRules';
import { setMessageRead } from './messages.changes';
import { GetMessagesDocument } from './messages.generated';

/** Loads the customer's messages, and keeps the profile's `hasMessages` (the header's dot) in step with them. */
export const useMessages = () => {
  const { showErrorMessage } = useErrorMessages();
  // A list that was requested before a message was marked still has it as unread.
  const readIds = useRef(new Set<string>());

  const updateDot = (messages: BankMessage[], isPartial = false) => {
    const { currentProfile } = getState().profile;
    const hasMessages =
      messages.some((message) => isUnread(message) && !readIds.current.has(message.messageId)) ||
      (isPartial && currentProfile.hasMessages);
    if (currentProfile.hasMessages !== hasMessages)
      dispatch(selectProfile({ ...currentProfile, hasMessages }));
  };

  const query = useBankQuery(GetMessagesDocument, {
    select: (data) => data.getMessages,
    reloadOn: [Events.RELOAD_MESSAGES],
    onData: updateDot,
  });

  // Not `useChange`: a second message may be opened while the first is still being marked.
  const markRead = async ({ messageId }: BankMessage) => {
    const outcome = await directBank.change(setMessageRead, {
      variables: { messageId },
    });
    if (!outcome.ok) {
      if (outcome.error.kind !== 'dropped') showErrorMessage(outcome.error.message);
      return;
    }
    readIds.current.add(messageId);
    updateDot(query.data ?? [], query.isPartial);
  };

  return { query, markRead };
};
