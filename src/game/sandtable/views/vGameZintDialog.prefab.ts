/*
 * Lays out the battle screen: the board in the middle, the opponent and castle details on the
 * left, and the player's controls and skills on the right. The board is a component on a node of
 * its own, while the other parts are named pieces that the dialog fills and shows. Texts for a
 * pause, the result and a castle's details start hidden. trick keeps the names of its button and
 * counter as literal types, so the dialog can reach each skill by name.
 */
import { Node } from '@/engine/node';
import { name } from '@/kit/build';
import { standing } from '@/kit/people';
import { piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, card, closeButton, column, group, image, plainButton, roundButton, row, say, text } from '@/kit/words';
import { BattleBoard } from '../battle/BattleBoard';

/**
 * Distance of the side columns from the middle. A card 158 wide then reaches from 348 to 506,
 * which leaves 6 before the edge at 512.
 */
const ASIDE = 427;

/** The board, with everything that happens on it. */
const board = piece<{ board: BattleBoard; nodeRoot: Node }>(() => {
  // The board gets a parent of its own, so nodeRoot can be handled as a whole, apart from the node
  // that carries the component.
  const root = new Node();
  const node = root.addChild(new Node());
  // Registers the component and not its node, so view.board gives the BattleBoard itself.
  name(node, 'board', node.addComponent(BattleBoard));
  return name(root, 'nodeRoot', root);
});

/** A skill: its round button, how often it can still be used, and below it the name and the effect. */
const trick = <const B extends string, const C extends string>(
  button: B,
  count: C,
  icon: string,
  [says, does]: readonly [name: string, does: string],
  kind: 'main' | 'plain',
) =>
  area({ width: 124, height: 110 }, [
    roundButton(button, icon, '', { size: 76, kind, x: 0, y: 16 }),
    bubble('toast', [say(says, 'title', { color: color.white, size: 16 }), say(does, 'note', { color: color.white })], {
      x: 0,
      y: -34,
      gap: 0,
      padding: { left: 9, right: 9, top: 1, bottom: 3 },
    }),
    bubble('badge', [text(count, 'note', { color: color.white, first: 'x0' })], { x: 32, y: 44, padding: { left: 8, right: 8, top: 2, bottom: 3 } }),
  ]);

/**
 * The ground is 1440 wide and so reaches 208 beyond this area on either side. In the right column,
 * three skills of 110 with gaps of 4 take 338; centred on -50 they end at -219, just above the
 * video button, whose top is at -230. A taller skill would run into it.
 */
export default area({ width: 1024, height: 576 }, [
  image('spriteGround', { width: 1440, height: 576 }, { path: 'game/sandtable/table', x: 0, y: 0 }),
  group('nodeTable', board, { x: 0, y: 0 }),
  // The opponent
  standing('opponent', { who: '', says: '' }, { x: -ASIDE, y: 42, width: 156, widest: 122, anchor: 'LL' }),
  sign('沙盘战斗', { x: -ASIDE, y: 258, width: 156, anchor: 'LL' }),
  group(
    'nodeEnemy',
    card(
      [
        text('labelEnemyName', 'name', { color: color.tomatoDark, width: 138, textAlign: 'center', overflow: 'shrink' }),
        row([say('敌方据点：', 'note'), text('labelRestEnemyPointNum', 'bigNumber', { color: color.tomatoDark, size: 22, lineHeight: 26 })], {
          gap: 2,
        }),
      ],
      { width: 158, gap: 2, padding: { left: 8, right: 8, top: 8, bottom: 10 } },
    ),
    { x: -ASIDE, y: -86, anchor: 'LL' },
  ),
  group('nodeStrongPointInfo', card([text('labelStrongPointInfo', 'note', { width: 138, lineHeight: 26 })], { width: 158, padding: 10 }), {
    ...{ x: -ASIDE, y: -202, hidden: true, anchor: 'LL' },
  }),
  // What the player can do
  group(
    'nodeControls',
    row(
      [
        plainButton('buttonPause', '', { width: 46, icon: 'pause-button' }),
        plainButton('buttonRestart', '', { width: 46, icon: 'counterclockwise-arrows-button' }),
        closeButton('buttonExit'),
      ],
      { gap: 8 },
    ),
    { x: ASIDE, y: 256, anchor: 'LR' },
  ),
  standing('self', { who: 'role', says: '' }, { x: ASIDE, y: 146, width: 56, widest: 120, anchor: 'LR' }),
  group(
    'nodeSkills',
    column(
      [
        trick('buttonSkill1', 'labelSkillCount1', 'collision', ['能量弹', '炸空别人城堡'], 'main'),
        trick('buttonSkill2', 'labelSkillCount2', 'person-in-lotus-position', ['心如止水', '自家补满人手'], 'plain'),
        trick('buttonSkill3', 'labelSkillCount3', 'handshake', ['伙伴力量', '收回自家格子'], 'plain'),
      ],
      { gap: 4 },
    ),
    { x: ASIDE, y: -50, anchor: 'LRB' },
  ),
  group('nodeAddSkill', plainButton('buttonAdSkillCount', '多一招', { width: 128, height: 44, icon: 'video' }), { x: ASIDE, y: -252, anchor: 'LRB' }),
  group('nodePaused', card([say('歇一会儿，沙子不会跑。', 'name')], { padding: { left: 30, right: 30, top: 14, bottom: 18 } }), {
    x: 0,
    y: 0,
    hidden: true,
  }),
  group(
    'nodeResult',
    card([text('labelResult', 'heading', { color: color.leafDark, size: 40, lineHeight: 48 })], {
      padding: { left: 46, right: 46, top: 18, bottom: 22 },
    }),
    {
      ...{ x: 0, y: 120, hidden: true },
    },
  ),
]);
