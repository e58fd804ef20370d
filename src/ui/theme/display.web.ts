// The browser's window is the phone's display. A wider window shows a phone in its middle.
import { Dimensions } from 'react-native';

export const WIDEST_PHONE = 480;
export const FRAMED_PHONE = { width: 375, height: 812 };

const page = Dimensions.get('window');
const isFramed = page.width > WIDEST_PHONE;

const width = isFramed ? FRAMED_PHONE.width : page.width;
const height = isFramed ? Math.min(FRAMED_PHONE.height, page.height) : page.height;

export const display = { width, height, windowHeight: height, isTablet: false };
