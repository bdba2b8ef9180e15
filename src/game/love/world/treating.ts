import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { Heroine } from './Heroine';
import { LoveLine } from './loveLine';

/** The role out with somebody, for a meal. */
class RoleOutForTwo extends RolePart {
  /** What the present line makes the role do. */
  loveMotion = '';
  private readonly loveLine = new LoveLine(this.role, ITEM_REASON_DB_ID.giftWhileOut, {
    PLAY_ANIM: (motion) => {
      this.loveMotion = motion;
    },
  });

  /** Says a line of the talk and lets it work; `next` comes when it has been read. */
  playLoveDialogue(id: number, next: () => void): void {
    this.loveMotion = '';
    this.loveLine.say(id, next);
  }
}

addRolePart('treating', RoleOutForTwo);
roleWays.add({
  name: 'treating',
  isOn: () => game.mgrLove.isTreating(),
  move: 'ty_walk',
  idle: ({ parts }) => parts.treating.loveMotion || 'ty_idle',
  speed: () => game.mgrGameVip.calcValue('MOVE_SPEED', 100),
  fixed: true,
});

// His companion beside him is asked where to eat before he asks for a table.
trips.add({ name: 'treating', isOn: () => game.mgrLove.isTreating(), seeks: (whom) => whom instanceof Heroine });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    treating: RoleOutForTwo;
  }
}
