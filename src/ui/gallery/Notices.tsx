/*
 * Shows the components that tell the user something: banners, folding texts, text with markup,
 * status marks and empty states. Notices only lays out fixed samples, one Specimen to a component
 * or hook, and holds no state. RichText stands apart because its sample comes from a hook and not
 * from a component. The callbacks are noop, so pressing a button here starts nothing and removes
 * no sample.
 */
import { noop } from '@/core/values';
import { EmptyStateCloudAnimation } from '@/ui/feedback/EmptyStateCloudAnimation';
import { NoRights } from '@/ui/feedback/NoRights';
import {
  FoldingNotification,
  Notification,
  NotificationType,
  YellowNotification,
} from '@/ui/feedback/Notification';
import { StatusMark } from '@/ui/shapes/StatusMark';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { Specimen } from './Specimen';

/**
 * Roughly 200 characters. At about 45 to a line that makes five lines, more than the three that
 * FoldingNotification is given, so the folded state has something to hide.
 */
const longText =
  'Your data was last confirmed a year ago. Please look through your address, your phone number and your e-mail address, and tell us what has changed. It takes two minutes and keeps your payments safe.';

/**
 * Mixes a link, bold text inside a list item and list items without a list around them, so one
 * string takes the hook through several kinds of markup.
 */
const markedUpText =
  'Before you order, read the <a href="ccappl">terms</a>:<li>the card is <b>free of charge</b>;</li><li>it arrives within a week.</li>';

/**
 * Calls the hooks in a component of its own, which keeps Notices free of them. The text styles and
 * the link style go in separately, so a link can differ from the words around it.
 */
const RichText = () => {
  const { colorThemeTokens } = useTheme();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const color = { color: colorThemeTokens.textIconPrimary };
  // Without `as const`, 'underline' would widen to string, which the type of a text style does not
  // accept.
  const link = { color: colorThemeTokens.textIconInteractive, textDecorationLine: 'underline' } as const;
  return <Text>{replaceLinksInMessage(markedUpText, [Typography.paragraphText.P16, color], link)}</Text>;
};

/**
 * The four notifications also differ in their controls: INFO has a button and a close control,
 * ERROR only the button, WARN neither and SUCCESS only the close control.
 */
export const Notices = () => (
  <>
    <Specimen name="Notification">
      <Notification
        type={NotificationType.INFO}
        title="A new version is available."
        buttonText="Update"
        buttonAction={noop}
        onClose={noop}
      />
      <Notification
        type={NotificationType.ERROR}
        title="A payment failed."
        buttonText="Look"
        buttonAction={noop}
      />
      <Notification type={NotificationType.WARN} title="Two payments wait for your confirmation." />
      <Notification type={NotificationType.SUCCESS} title="The card is on its way." onClose={noop} />
    </Specimen>
    <Specimen name="YellowNotification">
      <YellowNotification text="This account has no money for the next repayment." />
    </Specimen>
    <Specimen name="FoldingNotification">
      <FoldingNotification text={longText} linesToSee={3} />
      <FoldingNotification text="Short enough to be seen whole." linesToSee={3} />
    </Specimen>
    <Specimen name="useReplaceLinksInMessage">
      <RichText />
    </Specimen>
    <Specimen name="StatusMark" inRow>
      <StatusMark status="success" />
      <StatusMark status="info" />
      <StatusMark status="warning" />
      <StatusMark status="failure" />
    </Specimen>
    <Specimen name="NoRights">
      <NoRights title="You have no right to see these accounts." />
    </Specimen>
    <Specimen name="EmptyStateCloudAnimation">
      <EmptyStateCloudAnimation />
    </Specimen>
  </>
);
