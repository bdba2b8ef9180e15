/*
 * Lays out one pocket cell, with a use button that is wider than the cell and sits above it;
 * vQuickPocketItem decides when it appears.
 */
import { area, deco, okButton, touchable } from '@/kit/words';
import { slotParts } from '../slotParts';

export default area({ width: 54, height: 54 }, [
  touchable('buttonCell', area({ width: 54, height: 54 }, slotParts(54, 38, 14)), { x: 0, y: 0 }),
  touchable('buttonAdd', area({ width: 54, height: 54 }, [deco('plus', { x: 0, y: 0 })]), { x: 0, y: 0, hidden: true }),
  okButton('buttonUse', '吃掉', { label: 'labelDesc', width: 112, height: 44, size: 17, x: 0, y: 54, hidden: true }),
]);
