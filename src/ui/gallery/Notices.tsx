import { noop } from '../../core/values';
import { EmptyStateCloudAnimation } from '../EmptyStateCloudAnimation';
import { Icon } from '../icons/Icon';
import { NoRights } from '../NoRights';
import { FoldingNotification, Notification, NotificationType, YellowNotification } from '../Notification';
import { StatusMark } from '../StatusMark';
import { Specimen } from './Specimen';

const longText =
  'Your data was last confirmed a year ago. Please look through your address, your phone number and your e-mail address, and tell us what has changed. It takes two minutes and keeps your payments safe.';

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
    <Specimen name="StatusMark" inRow>
      <StatusMark status="success" />
      <StatusMark status="info" />
      <StatusMark status="warning" />
      <StatusMark status="failure" />
    </Specimen>
    <Specimen name="NoRights">
      <NoRights title="You have no right to see these accounts." icon={<Icon name="lock" size={32} />} />
    </Specimen>
    <Specimen name="EmptyStateCloudAnimation">
      <EmptyStateCloudAnimation />
    </Specimen>
  </>
);
