/*
 * Draws one wagon with two decks, the normal reward above and the ad reward below. Each deck has
 * its own lock, curtain and button at the height of its window, and the level item switches them
 * by the state of that deck.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, group, image, mainButton, okButton, picture, text } from '@/kit/words';

/** Heights of the two windows' middles. */
const [UPPER, LOWER] = [75, -59] as const;
/**
 * Puts the side into the node names, so 'Ad' gives `spriteIconAd`, `labelAdName` and
 * `labelAdCount`. The literal type of `side` lets the view class know these names as fields.
 */
const passenger = <const S extends 'Normal' | 'Ad'>(side: S, y: number) =>
  area({ width: 10, height: 10, x: 0, y }, [
    image(`spriteIcon${side}`, 46, { x: 0, y: 18 }),
    text(`label${side}Name`, 'note', { width: 100, textAlign: 'center', overflow: 'shrink', color: color.ink, x: 0, y: -14 }),
    text(`label${side}Count`, 'note', { color: color.ink, x: 34, y: 34 }),
  ]);

/** A wagon for a level, with the rewards of both decks. */
export default area({ width: 130, height: 366 }, [
  image('spriteWagon', { width: 130, height: 366 }, here),
  group('nodeBg', area({ width: 2, height: 2 }, []), here),
  text('labelLevel', 'number', { x: 0, y: 165 }),
  passenger('Normal', UPPER),
  passenger('Ad', LOWER),
  group('nodeNormalLock', picture('game/warorder/eyes'), { x: 0, y: UPPER }),
  group('nodeAdLock', picture('game/warorder/eyes'), { x: 0, y: LOWER }),
  group('nodeNormalGeted', picture('game/warorder/curtain'), { x: 0, y: UPPER }),
  group('nodeAdGeted', picture('game/warorder/curtainAd'), { x: 0, y: LOWER }),
  mainButton('buttonNormalGet', '领取', { width: 96, height: 44, size: 18, x: 0, y: UPPER - 42 }),
  okButton('buttonAdGet', '领取', { width: 96, height: 44, size: 17, icon: 'clapper-board', x: 0, y: LOWER - 42 }),
]);
