import { group, roundButton, row, spot } from '@/kit/words';

/** Beside the column on the right: what is going on in the town, and where else one could go. */
export const activities = [
  group(
    'nodeRightButtons',
    row([spot('nodeActivity', { width: 1, height: 48 }), roundButton('buttonActivity', 'party-popper', '', { size: 48 })], { gap: 8 }),
    {
      x: 412,
      y: 118,
      anchor: 'LRT',
    },
  ),
  group('nodeInviteBtns', row([roundButton('buttonMoreGame', 'wrapped-gift', '', { size: 48 })], {}), { x: 417, y: 60, anchor: 'LRT' }),
] as const;
