/*
 * Lays out the opponent search on a 1024 by 576 area, with the player's robot at x -300 and the
 * opponent's at 300. The names of the pieces become the fields that the dialog uses, so a renamed
 * piece has to be renamed there as well. buttonFindEnemy has the middle to itself at first;
 * buttonChangeEnemy and buttonStartFight overlap its place and are shown when it is gone.
 */
import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import { area, blueButton, bubble, closeButton, group, icon, mainButton, picture, roundButton, row, say, text } from '@/kit/words';
import { rank } from './rankStars';

const white = { color: 0xffffff } as const;
/**
 * Puts a robot's name and level on one chip below its feet. The const type parameters keep the
 * names as literal types, so that both labels and the group stay known to the dialog by their
 * exact names.
 */
const plate = <const N extends string, const L extends string>(name: N, level: L, x: number) =>
  group(
    `${name}Plate` as const,
    bubble('chip', [text(name, 'title'), text(level, 'note')], { row: true, gap: 8, padding: { left: 16, right: 16, top: 5, bottom: 6 } }),
    { x, y: -176 },
  );

/** The corridor behind the ring, in which the player looks for an opponent. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/corridor', { x: 0, y: 0 }),
  figure('nodeSpineSelf', 1.4, { x: -300, y: -146, right: true }),
  figure('nodeSpineEnemy', 1.4, { x: 300, y: -146 }),
  group('nodeEnemyShadow', picture('game/robothall/shadow'), { x: 300, y: -50 }),
  group(
    'nodeFind',
    row(
      [1, 2, 3].map(() => icon('robot', 30)),
      { gap: 10 },
    ),
    { x: 300, y: 110, hidden: true },
  ),
  plate('labelMyRobotName', 'labelMyRobotLevel', -300),
  plate('labelEnemyRobotName', 'labelEnemyRobotLevel', 300),
  rank('labelRankName', { x: 0, y: 76 }),
  group(
    'nodeExp',
    row([say('今天还能长经验', 'note', white), text('labelTodayGetExpCount', 'number', white), say('场', 'note', white)], { gap: 4 }),
    { x: 0, y: -50 },
  ),
  mainButton('buttonFindEnemy', '敲门', { width: 220, height: 66, x: 0, y: -226 }),
  blueButton('buttonChangeEnemy', '换一扇', { width: 170, height: 60, x: -100, y: -226 }),
  mainButton('buttonStartFight', '上场', { width: 190, height: 66, x: 100, y: -226 }),
  roundButton('buttonPropBag', 'backpack', '装道具', { size: 76, x: -456, y: -226 }),
  roundButton('buttonActivityReward', 'clipboard', '任务', { size: 76, x: -366, y: -226 }),
  sign('排位赛', { x: -400, y: 250, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT' }),
]);
