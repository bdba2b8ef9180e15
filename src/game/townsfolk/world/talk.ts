import { populate } from '@/world/control/population';
import { TownTalk } from '../talk/TownTalk';

populate('game', (world) => {
  const talk = new TownTalk(world);
  world.talk = talk;
  world.addStep('overlay', 'talk', () => talk.update());
});
