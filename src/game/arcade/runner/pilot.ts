import { ST_CHOOSE_ROUTE, ST_GAMING, TALENT } from './states';
import type { vFlappyBirdPiping } from './vFlappyBirdPiping';
import type { vFlappyBirdRole } from './vFlappyBirdRole';

/** x from the player's middle: a gap farther to the left is behind the player. */
const BEHIND = -60;
/** Least height at which the pilot aims, to stay off the ground. */
const LOWEST = -70;

export interface Skill {
  /** Most seconds by which a flap is late. */
  slow: number;
  /** Most units by which a gap is misjudged. */
  blur: number;
}
interface Game {
  readonly FSM: { getCurState(): number };
  readonly role: vFlappyBirdRole;
  readonly nodePiping: { x: number; children: readonly unknown[] };
  readonly nodeRole: { x: number };
  takeRoute(route: 1 | 2): void;
  touchScreen(): void;
}

/** Plays the game by itself, for pictures and to test its settings: it flaps whenever it is below the next gap. */
export class Pilot {
  private error = 0;
  private seen = -1;
  private waits = 0;

  constructor(
    private readonly view: Game,
    private readonly skill: Skill,
    private readonly route: 1 | 2,
    private readonly random: () => number,
  ) {}

  look(dt: number): void {
    const { view, skill, random } = this;
    const { role } = view;
    const state = view.FSM.getCurState();
    if (state === ST_CHOOSE_ROUTE) view.takeRoute(this.route);
    if (state !== ST_GAMING) return;
    const pairs = view.nodePiping.children as vFlappyBirdPiping[];
    const next = pairs.find((pair) => view.nodePiping.x + pair.x - view.nodeRole.x > BEHIND);
    if (next && next.id !== this.seen) {
      this.seen = next.id;
      this.error = skill.blur * (2 * random() - 1);
    }
    const goal = Math.max(LOWEST, (next?.y ?? 0) + this.error);
    if (role.judgeTalentEffect(TALENT.CONTROL)) {
      const way = goal - role.y;
      role.steer(Math.abs(way) < 8 ? 0 : Math.sign(way));
      return;
    }
    this.waits -= dt;
    if (this.waits > 0 || (role.bActiveRole && role.y > goal - 26)) return;
    this.waits = 0.12 + skill.slow * random();
    view.touchScreen();
  }
}
