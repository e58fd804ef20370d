// What a tab shows a user who has no right to see it.
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import type { StyleProp, ViewStyle } from 'react-native';
import { NoDataBlock } from './NoDataBlock';
import { SupportContacts } from './SupportContacts';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
}

export const NoRights = ({ title, style }: Props) => (
  <NoDataBlock icon={LockIcon} title={title} details={<SupportContacts />} style={style} />
);
