// Texts keep their size whatever the system's font size: the layouts are measured for it.
import type { TextProps } from 'react-native';
import { Text } from '@/ui/text/Text';

/** Kept in a record, because importers of `Text` get the one below from now on. */
const system = { Text };

const FixedText = (props: TextProps) => <system.Text allowFontScaling={false} {...props} />;

/** Elements have no defaults that could be set, so every importer is given a text with another default. */
export const fixTextSize = () => {
  Object.defineProperty(require('react-native'), 'Text', { value: FixedText, enumerable: true });
};
