import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { pointOut, upArrow } from '@/kit/pointOut';
import { populate } from '@/world/control/population';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';

/** Milliseconds for which one is after the dog since one was last near it. */
const HOT = 30_000;
/** Map units from the player at which an arrow points its way, clear of the buttons; nearer he sees the dog itself. */
const SIGHT = { x: 190, y: 130 } as const;

const chase = slot.memory(() => ({ since: -HOT }));
/** The player is near the dog. */
export const scent = (): void => void (chase.since = platform.ticks());
export const isAfterDog = (): boolean => game.mgrPet.isChaseDog() && platform.ticks() - chase.since < HOT;

/** The player's way of running after the dog; until he has found it he gets about as always. */
roleWays.add({
  name: 'chasingDog',
  isOn: isAfterDog,
  move: 'ty_run',
  idle: 'ty_idle',
  speed: () => cfg.get_beta_dog_db(1)?.playeMoveSpeed,
  fixed: true,
});
/** Nobody calls him away from under its nose. */
trips.add({ name: 'chasingDog', isOn: isAfterDog, bWantsQuiet: true });

populate('game', (world) => {
  const place = world.overlay.addChild(new Node('toDog'));
  const arrow = place.addChild(new Node('arrow'));
  arrow.addChild(upArrow.build());
  world.addStep('overlay', 'toDog', () => {
    const dog = isAfterDog() ? wanderers.betaDog?.where() : undefined;
    const { role } = world;
    place.active = dog !== undefined && role !== null;
    if (!dog || !role) return;
    place.setPosition(role.x, role.y);
    pointOut(arrow, { x: dog.x - role.x, y: dog.y - role.y }, SIGHT.x, SIGHT.y);
  });
});
