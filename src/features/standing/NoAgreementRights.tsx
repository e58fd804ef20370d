/*
 * Shows the shared `NoRights` view with a lock icon and the caller's title.
 */
import LockIcon from 'lucide-react-native/icons/lock';
import { NoRights } from '@/ui/feedback/NoRights';
import { Icon } from '@/ui/icons/Icon';

export const NoAgreementRights = ({ title }: { title: string }) => (
  <NoRights title={title} icon={<Icon icon={LockIcon} size={32} />} />
);
