import type { ReactNode } from 'react';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Icon, type IconSource } from '@/ui/icons/Icon';

interface Props {
  icon: IconSource;
  title: string;
  subTitle?: string;
  details: ReactNode;
  /** Called on opening and on closing. */
  onClick?: () => void;
}

/** One benefit of a product, which expands to its details. */
export const SloganRow = ({ icon, onClick, ...texts }: Props) => (
  <AccordionButton
    {...texts}
    icon={<Icon icon={icon} size={20} />}
    bubbleDiameter={40}
    innerStyle={{ paddingVertical: 10 }}
    openEvent={onClick}
    closeEvent={onClick}
  />
);
