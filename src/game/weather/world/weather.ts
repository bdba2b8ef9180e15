import { MIN_Z } from '@/engine/node';
import { ACTOR_TYPE, Actor } from '@/world/actors/Actor';
import { E_SEASON } from '@/world/clock/mgrGameTimer';
import { populate } from '@/world/control/population';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { type Air, Sky } from './Sky';
import { SnowCover } from './SnowCover';

/** What falls from the trees on sunny days, by season. */
const drifting: Partial<Record<number, Air>> = { [E_SEASON.spring]: 'PETALS', [E_SEASON.autumn]: 'LEAVES' };
const DUSK = 18;

/** A puddle, which stays on the road for some days after rain. */
class WaterPuddle extends Actor {
  override loadBaseData(): void {
    this.type = ACTOR_TYPE.STATIC;
    const at = game.mgrGame.waterPuddleDatas[game.mgrGame.mapId]?.[this.id];
    if (at) this.setPosition(at.x, at.y);
    this.setContentSize(130, 44);
  }
  /** Drawn under people, who walk over it. */
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }
  override updateInSight(): void {
    // Hidden during deliveries, because riders would take it for a puddle that spills their meals.
    this.opacity = game.mgrWeather.isWaterPuddles(this.id) && trips.hudState !== 'bDelivery' ? 255 : 0;
  }
}

populate('game', (world) => {
  for (const id of Object.keys(game.mgrGame.waterPuddleDatas[game.mgrGame.mapId] ?? {}))
    world.addActor(new WaterPuddle('WaterPuddle', Number(id), world.node)).opacity = 0;
  const sky = world.overlay.addChild(new Sky(), -1);
  const snow = world.node.addChild(new SnowCover('snow'), MIN_Z);
  world.addStep('overlay', 'weather', (dt) => {
    const { x, y } = world.camera.node;
    const seen = game.mgrGame.isIndoor() ? 'OVERCAST' : game.mgrWeather.getSky();
    const bFair = seen === 'SUNNY' && game.mgrGameTimer.getHour() < DUSK;
    const air = (bFair && drifting[game.mgrGameTimer.getSeason()]) || seen;
    // In the peach garden petals fall in any weather.
    sky.show(game.mgrPeachGarden.isInPeachGarden() ? 'PETALS' : air, x, y, dt);
    snow.show(seen, x, y, dt);
  });
});
