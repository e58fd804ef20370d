// The marks of the phone wallets, which the icon set doesn't have.
import type { IconSource } from './Icon';

export const ApplePayMark: IconSource = [
  [
    'path',
    {
      d: 'M12 8.4c1-.7 2.2-1.3 3.4-1.2 1.5.1 2.7.8 3.4 2-2.7 1.7-2.2 5.3.5 6.4-.7 1.8-2 4.4-3.8 4.4-1.2 0-1.8-.7-3.3-.7s-2.1.7-3.3.7C6.6 20 4 15.6 4 12.3c0-3.1 2.1-5.1 4.5-5.1 1.4 0 2.5.7 3.5 1.2zM12.3 5.3c.2-1.2 1.1-2.1 2.3-2.3',
    },
  ],
];
export const GooglePayMark: IconSource = [['path', { d: 'M12 12h7.5a7.5 7.5 0 1 1-2.4-5.2' }]];
export const GarminPayMark: IconSource = [['path', { d: 'M12 5.5 19.5 18h-15z' }]];
