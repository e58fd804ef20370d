import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';

/** `about` tells a screen reader what the button explains. */
export const InfoButton = ({ about, onPress }: { about: string; onPress: () => void }) => {
  const spoken = useSpokenText();
  return <IconButton icon={InfoIcon} size={18} label={`${spoken('moreInfo')}: ${about}`} onPress={onPress} />;
};
