import { platform } from '@/engine/platform/platform';
import type { Samples } from '@/play/samples';
import { NPCBase } from '@/world/actors/NPCBase';
import { beginChallenge } from '@/world/clock/challenge';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** A fresh life in the town, at a path point of the map. */
const townAt = (slot: 1 | 2, point?: string, prepare?: () => void) => (): Promise<void> =>
  new Promise((entered) => {
    game.mgrGameRole.gameRoleId = slot;
    const loadOverCb = () => {
      const at = point && game.mgrGame.getPathPointData(point);
      if (at) game.mgrGame.setRolePos(at);
      prepare?.();
      game.mgrDirector.enterScene(slot === 1 ? 'vGameScene' : 'vGameScene2');
      entered();
    };
    game.mgrDirector.openDialog('vGameRoleLoadDialog', { loadOverCb, bAfresh: true });
  });

/** A bystander, present at any hour. */
class Bystander extends NPCBase {
  override updateInSight(): void {}
}
const CROWD = 150;
const ACROSS = 15;
/** Share of the screen below the houses. */
const STREET = 0.6;
/** Puts people, animals and cars from the whole town in front of the player, and adds passers-by until there are enough. */
function gather(): void {
  const world = GameController.ins;
  if (!world) {
    platform.after(500, gather);
    return;
  }
  const { x, y, width, height } = world.visibleRect;
  const others = [...world.dynamicActors.values()].filter(({ opacity, extraActive }) => opacity > 0 && extraActive);
  for (let i = others.length; i < CROWD; i++) others.push(world.addActor(new Bystander(`p${(i % 24) + 1}`, 1000 + i, world.node)));
  for (const [i, actor] of others.entries()) {
    const [column, row] = [i % ACROSS, Math.floor(i / ACROSS)];
    actor.setPosition(x + (width * (column + 0.5)) / ACROSS, y + (STREET * height * row * ACROSS) / CROWD);
  }
}

/** Shows bubbles, bars and signs over the people on the screen. */
function decorate(): void {
  const world = GameController.ins;
  if (!world) {
    platform.after(500, decorate);
    return;
  }
  const people = world.actorsIn(world.visibleRect, (actor) => actor instanceof NPCBase).sort((a, b) => a.x - b.x);
  for (const [i, actor] of people.entries()) {
    if (i % 3 === 0) actor.playBubble('今天风大，说话得抓住字，不然就刮到河里去了。', 'pink', { seconds: 20 });
    else if (i % 3 === 1) world.showHp(actor, 0, 110, 0.7, 0);
    else world.showProblem(actor, '', -30, 95);
  }
}

export default {
  views: {
    // Out of the New Year street, into the town.
    vCurrency2LoadingDialog: () => ({ loadingId: 4 }),
    vUnlockButtonDialog: () => ({ buttonId: 7 }),
    vVehicleUpgradeDialog: () => ({ id: Item.ITEM_ID_BICYCLE }),
  },
  scenes: {
    town: townAt(1),
    town2: townAt(2),
    cyclist: townAt(1, 'BuildingHospital', () => game.mgrGame.setVehicleId(Item.ITEM_ID_BICYCLE)),
    sunHat: townAt(1, 'BuildingHospital', () => game.mgrGame.setHeadwearId(104002216)),
    townHotel: townAt(1, 'NPCHotel'),
    townCrowd: async () => {
      await townAt(1, undefined, () => game.mgrGameTimer.setDayAndTime(40, 15 * 3600))();
      // Done twice, because people whose hour it isn't leave when the player arrives, and others have to take their places.
      for (const seconds of [2, 4]) platform.after(1000 * seconds, gather);
    },
    townRiver: townAt(1, 'walkRiver2'),
    townEvening: townAt(1, 'BuildingNightMarket', () => game.mgrGameTimer.setDayAndTime(1, 19.5 * 3600)),
    townRain: townAt(1, 'NPCHotel', () => game.mgrGameTimer.setDayAndTime(9, 16 * 3600)),
    umbrella: townAt(1, 'BuildingStore', () => {
      game.mgrGameTimer.setDayAndTime(9, 18.5 * 3600);
      game.mgrBuff.addBuff(game.mgrBuff.umbrellaBuffId);
    }),
    townSnow: townAt(1, 'NPCHotel', () => game.mgrGameTimer.setDayAndTime(20, 13 * 3600)),
    underTree: townAt(1, 'NPCHotel', () => {
      const { x, y } = game.mgrGame.getNpcPos('InteractiveTree', 1);
      game.mgrGame.setRolePos({ x: x - 40, y: y - 30 });
    }),
    // The guide of the first minute begins when the phone has been put away.
    townGuide: async () => {
      await townAt(1)();
      platform.after(1000, () => game.mgrGuide.trySendMsg('roleTalkEnd'));
    },
    swing: townAt(1, undefined, () => {
      const { x, y } = game.mgrGame.decorateInteractive[1]!.BuildingQiuqian![1]!;
      game.mgrGame.setRolePos({ x: x - 50, y: y - 20 });
    }),
    overlays: async () => {
      Object.assign(game.mgrDelivery, { isWorking: () => true, getReceivedOrders: () => [{}, {}] });
      await townAt(1, 'BuildingStore')();
      platform.after(1000, decorate);
    },
    challenge: async () => {
      await townAt(1, 'BuildingStore')();
      beginChallenge();
    },
    moneyRain: townAt(1, 'BuildingStore', () => Object.assign(game.mgrRadioStation, { isCanRainMoney: () => true })),
    bicycleShop: async () => {
      await townAt(1, 'BuildingRepair', () => game.mgrBag.addItemAmount(Item.ITEM_ID_GOLD, 500, ''))();
      platform.after(1500, () => game.mgrDirector.openDialog('vGeneralShopDialog', { type: 17 }));
    },
    townJobs: townAt(1, 'BuildingTalentMarket'),
    townRanch: townAt(1, 'BuildingRanchPlace'),
    townBeach: townAt(1, 'BuildingSeafoodMarket'),
    townBike: townAt(1, undefined, () => {
      const { x, y } = game.mgrGame.getNpcPos('NPCBike', 1);
      game.mgrGame.setRolePos({ x: x + 30, y: y - 20 });
      game.mgrBag.addItemAmount(Item.ITEM_ID_GOLD, 10, '');
    }),
    townMarket: townAt(1, 'BuildingNightMarket'),
  },
} satisfies Samples;
