import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what others see. For an error, use `Announcement`. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
