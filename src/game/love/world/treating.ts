import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { losses } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { Heroine } from './Heroine';
import { LoveLine } from './loveLine';

/** The player's part in an outing with a heroine. */
class RoleOutForTwo extends RolePart {
  /** The motion of the current line. */
  loveMotion = '';
  private readonly loveLine = new LoveLine(this.role, ITEM_REASON_DB_ID.giftWhileOut, {
    PLAY_ANIM: (motion) => {
      this.loveMotion = motion;
    },
  });

  /** Says the player's line; `next` is called when it has been read. */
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
  bHurries: true,
});

trips.add({
  name: 'treating',
  isOn: () => game.mgrLove.isTreating(),
  // No story invites the player meanwhile.
  bUnderWay: true,
  // The question to the guest comes before the restaurant's own actions.
  seeks: (whom) => whom instanceof Heroine,
  end: (reason) => reason === 'night' && game.mgrLove.sayGoodNight(),
});

losses.friend = (deed) => game.mgrLove.tellHungry(deed);

wanderers.mealFriend = {
  bDoor: true,
  where: () => game.mgrLove.wayToMeal(),
  gone: '今天没人有空了，明天再请',
  until: () => game.mgrLove.asksUntil(),
  // The guest walks beside the player already.
  atHand: () => {
    const bOut = game.mgrLove.isTreating();
    if (bOut) game.mgrLove.leadToMeal();
    return bOut;
  },
  tells: () => `去找${game.mgrLove.findCompany()?.npcName}，说“请你吃饭”`,
};

declare module '@/world/role/roleParts' {
  interface RoleParts {
    treating: RoleOutForTwo;
  }
}
