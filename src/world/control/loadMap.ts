import { contains, type Point, type Rect } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { CarWall } from '@/world/actors/CarWall';
import { Decorate } from '@/world/actors/Decorate';
import { EffectActor } from '@/world/actors/EffectActor';
import { InteractiveDecorate } from '@/world/actors/InteractiveDecorate';
import { NPCBase } from '@/world/actors/NPCBase';
import type { ActorClass } from '@/world/actors/registry';
import { MapData } from '@/world/MapData';
import type { Placements } from '@/world/mapFile';
import type { Role } from '@/world/role/Role';
import { game } from '@/zvframework/game';
import type { GameController } from './GameController';

/** These things have places on the map, but are created from their own tables. */
const madeByTables = /^CleanItemType\d$/;

/** Actors that are created in one step. */
const PIECE = 150;

/** Calls `visit` for each thing of a table: in the town for all, on the building screen only for those in `buildNames` or `within` an area. */
function* each<P extends Point>(
  world: GameController,
  table: Record<string, Record<number, P>> | undefined,
  visit: (name: string, id: number) => void,
  within: Rect | null = null,
): Generator<void> {
  let met = 0;
  for (const [name, placements] of Object.entries(table ?? {})) {
    if (madeByTables.test(name)) continue;
    const bAll = world.bGameMode || world.buildNames[name];
    for (const id of Object.keys(placements).map(Number)) {
      if (!bAll && !(within && contains(within, placements[id]!))) continue;
      visit(name, id);
      if (++met % PIECE === 0) yield;
    }
  }
  yield;
}

/** Creates houses and everything else that stands on the map. */
export function* loadBuildingLogics(world: GameController): Generator<void> {
  const { mapId, buildingDatas, decorateDatas, decorateInteractive, carWallDatas, effectDatas } = MapData;
  yield* each(world, buildingDatas[mapId], (name, id) => {
    const building = world.addActor(BuildingBase.getNpcLogicEntity(name, id, world.node));
    (world.allBuildings[name] ??= {})[id] = building;
    if (name === 'ManorAreas') world.manorAreas = building;
  });
  const fill = (list: Actor[], table: Placements | undefined, Usual: ActorClass, within: Rect | null = null) =>
    each(
      world,
      table,
      (name, id) => {
        const Class = BuildingBase.allLogisEntitys.classes.get(name) ?? Usual;
        list.push(world.addActor(new Class(name, id, world.node)));
      },
      within,
    );
  yield* fill(world.allDecorates, decorateDatas[mapId], Decorate, world.buildSight);
  yield* fill(world.allInteractiveDecorates, decorateInteractive[mapId], InteractiveDecorate);
  yield* fill(world.allCarWalls, carWallDatas[mapId], CarWall);
  if (world.bGameMode) yield* each(world, effectDatas[mapId], (name, id) => world.addActor(new EffectActor(name, id, world.node)));
}

/** Creates the people on the map, and the player of the present life. */
export function* loadNpcLogics(world: GameController): Generator<void> {
  const role = game.mgrGameRole.figure;
  yield* each(world, MapData.npcDatas[MapData.mapId], (name, id) => {
    // The player of the other life isn't in this town.
    if (/^role2?$/.test(name) && name !== role) return;
    const actor = NPCBase.getNpcLogicEntity(name, id, world.node);
    if (!actor) return;
    if (name === role) world.role = actor as Role;
    else if (name === 'waterGun') world.waterGun = actor.begin();
    else {
      if (name === 'NPCBrother') world.brother = actor;
      else ((name.startsWith('Car') ? world.allCars : world.allNpcs)[name] ??= {})[id] = actor;
      world.addActor(actor);
    }
  });
}
