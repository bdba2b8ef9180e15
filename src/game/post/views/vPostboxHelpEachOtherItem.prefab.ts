/*
 * Lays out one window of the house for every state it can have, so the item class only switches
 * named nodes on and off. Several nodes share one place and rely on that: the four tags, the exit
 * and remove buttons, and the controls for the player's own window and for another member's. The
 * pencil button belongs to nodeMy yet lies exactly over the speech bubble: nodeMy sits at 209 -
 * 393 = -184, and 157 above that is -27, the same height as 209 - 236.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, okButton, picture, plainButton, row, say, text, touchable } from '@/kit/words';
import { GLASS, glass, wishItems } from '../groups/parts';

/** Places on the card, counted from the middle of its upper edge. */
const at = (x: number, y: number) => ({ x, y: 209 - y });
/**
 * Builds a name plate that differs only in skin and words; the height is fixed, so the tags line
 * up when one replaces another.
 */
const tag = (skin: 'plateRed' | 'toast' | 'plate', says: string) =>
  bubble(skin, [say(says, 'name', { size: 19, color: color.white })], { height: 32, padding: { left: 14, right: 14, top: 3, bottom: 7 } });
/**
 * Gives the vacant and the bricked picture the full size of the glass, so either one covers the
 * room and whatever stands in it.
 */
const pane = { ...GLASS, ...here } as const;
/**
 * The end of the rope, 254 below the upper edge, which is 45 below the middle of the card. The
 * basket's group sits here with an area of no size and its parts hang at negative heights, so
 * turning the group swings them around the rope and not around the basket's own middle.
 */
const ROPE = { x: 0, y: 209 - 254 } as const;

/** A window of the house with its member and a hanging basket. */
export default area({ width: 245, height: 418 }, [
  glass(
    [
      image('spriteRoom', { width: GLASS.width, height: GLASS.height }, { ...here, path: 'game/helpGroup/room0' }),
      image('spriteThing', 46, { x: -62, y: 42 }),
      group('nodeSpine', figure('figureMember', 0.82), { x: 0, y: -156 }),
      group('nodeWaitMember', picture('game/helpGroup/vacant', pane), here),
      group('nodeLock', picture('game/helpGroup/bricked', pane), here),
    ],
    at(0, 103),
  ),
  picture('game/helpGroup/frame', at(0, 115)),
  text('labelName', 'title', { size: 17, color: color.white, outline: { color: color.ink, width: 4 }, ...at(64, 168) }),
  group(
    'nodeTags',
    area({ width: 10, height: 32 }, [
      group('nodeTagSelf', tag('plateRed', '自己'), here),
      group('nodeTagLeader', tag('plate', '组长'), here),
      group('nodeTagMember', tag('toast', '组员'), here),
      group('nodeTagVacant', tag('toast', '空房'), here),
    ]),
    at(-76, 18),
  ),
  plainButton('buttonExit', '退出', { width: 66, height: 44, size: 17, ...at(80, 24) }),
  plainButton('buttonOut', '请出', { width: 66, height: 44, size: 17, ...at(80, 24) }),
  group(
    'nodeCode',
    bubble('plate', [text('labelPostId', 'number', { size: 15, color: color.white })], { width: 134, height: 28, padding: { top: 2, bottom: 4 } }),
    at(0, 197),
  ),
  group(
    'nodeMessage',
    bubble('speech', [text('labelMessage', 'note', { width: 196, textAlign: 'center', color: color.ink })], {
      width: 216,
      height: 46,
      padding: 2,
      justify: 'center',
    }),
    at(0, 236),
  ),
  // The basket swings from the end of its rope.
  group(
    'nodeBasket',
    area({ width: 0, height: 0 }, [
      picture('game/helpGroup/basketBack', { x: 0, y: -59 }),
      group('nodeAddWish', icon('plus', 34), { x: 0, y: -51 }),
      wishItems('nodeMyWishItems', { x: 0, y: -45 }),
      wishItems('nodeHeWishItems', { x: 0, y: -45 }),
      group('nodeNoNeed', picture('game/helpGroup/cat', { x: 0, y: 0 }), { x: 0, y: -45 }),
      picture('game/helpGroup/basketFront', { x: 0, y: -87 }),
    ]),
    ROPE,
  ),
  group(
    'nodeMy',
    area({ width: 232, height: 46 }, [
      touchable('buttonChangeMessage', area({ width: 216, height: 46 }, [icon('pencil', 20, { x: 100, y: 14 })]), { x: 0, y: 157 }),
      row(
        [
          plainButton('buttonWish', '换个心愿', { width: 112, height: 46, size: 18 }),
          okButton('buttonHelpMe', '就要这些', { width: 112, height: 46, size: 18 }),
        ],
        {
          gap: 6,
          ...here,
        },
      ),
    ]),
    at(0, 393),
  ),
  group(
    'nodeHe',
    area({ width: 200, height: 46 }, [
      say('今天什么都不缺', 'label', here),
      okButton('buttonHelpOther', '帮他一把', { width: 164, height: 46, size: 21, ...here }),
    ]),
    at(0, 393),
  ),
]);
