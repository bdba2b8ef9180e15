import { game } from '@/zvframework/game';
import { type All, type Piece, type Pieces, piece } from './piece';
import { color } from './style';
import { area, picture, say } from './words';

type Kind = 'old' | 'new';
const size = { width: 330, height: 556 } as const;

/** Whether the phone shows the brand of the app store from which the game was installed. */
const isBranded = (): boolean => game.mgrSdk.getCopNumberValueByKey('b_xiaomi') === 1;

/** The body of a phone, drawn over its screen. `branded`: the picture that replaces the body in an app store with a phone brand of its own. */
export const phoneShell = <const P extends Pieces>(
  kind: Kind,
  children: P,
  branded = `2d/ui/phoneDialog/newPhone/${kind === 'new' ? 'miNew' : 'miOld'}`,
): Piece<All<P>> =>
  piece(() =>
    area(size, [
      picture(isBranded() ? branded : `game/phone/${kind}Body`),
      ...(kind === 'new' ? [picture('game/phone/notch', { x: 0, y: 251 })] : []),
      ...children,
    ]).build(),
  );

/** The player's phone in a dialog of its own, with the time and the weather of the moment when it was opened. Place the page of an app at y = 2. */
export const phoneBody = <const P extends Pieces>(children: P, look: { ink?: number; branded?: string } = {}): Piece<All<P>> =>
  piece(() => {
    const isNew = game.mgrPhone.isUseNewPhone();
    const { time, temp, line } = game.mgrPhone.getClock();
    const ink = look.ink ?? color.ink;
    const status = isNew
      ? [say(time, 'number', { color: ink, x: -110, y: 249 }), say(temp, 'number', { color: ink, x: 110, y: 249 })]
      : [say(line, 'note', { color: ink, x: 0, y: 241 })];
    return area(size, [...children, phoneShell(isNew ? 'new' : 'old', status, look.branded)]).build();
  });
