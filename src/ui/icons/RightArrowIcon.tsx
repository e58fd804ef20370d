import ChevronRightIcon from 'lucide-react-native/icons/chevron-right';
import { Icon } from './Icon';

/** Ends a row that opens something. */
export const RightArrowIcon = () => <Icon icon={ChevronRightIcon} size={20} />;
