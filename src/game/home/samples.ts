/*
 * Sets up game states in which the dialogs of the home can be looked at: suppers, nights, a
 * decorated house, an overfull villa. A scene prepares the town, moves the family into a house or
 * the flat, adds furniture or money, and opens the view last, so that the view finds everything in
 * place. Steps that need a finished view wait for its loading. The helpers work on the managers of
 * the one global `game`, so their effects add up.
 */
import { cfg } from '@/cfg';
import { Camera } from '@/engine/camera';
import { Touch } from '@/engine/touch';
import { openView, prepareScene, type Samples } from '@/play/samples';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { homePlans, type Standing, stand } from '@/world/home/plans';
import { furniture_type } from '@/world/home/rows';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import type { vHouseDecorationDialog } from './views/vHouseDecorationDialog';

const { left: LEFT, right: RIGHT } = furniture_type;

/** Begins supper with the first dish. */
const sitDown = (dialog: HomeDialog): void =>
  dialog.waitLoadingFinished(() => {
    // Catches just the next story, which asks what to eat, and answers it with choice 1. The real
    // `playStory` is put back before the answer is given, so a story that follows from the answer
    // plays as usual.
    const { playStory } = game.mgrStory;
    game.mgrStory.playStory = (_, __, ___, answer) => {
      game.mgrStory.playStory = playStory;
      answer?.(1);
      return null;
    };
    Timer.callLater(1, () => dialog.onTouchButtonSupper(), dialog);
  });

/** Furniture of a small house, by room. */
const cosy: Record<number, readonly Standing[]> = {
  1: [
    [104004052, 3, 0],
    [104004006, 0, 3],
    [104004029, 4, 3],
    [104004043, 7, 4],
    [104004005, 8, 4],
    [104004032, 5, 1],
    [104004003, 8, 1, LEFT],
    [104004014, 9, 0],
    [104004023, 0, 0],
  ],
  2: [
    [104004002, 0, 2],
    [104004001, 4, 2],
    [104004044, 2, 4],
    [104004009, 0, 0],
    [104004025, 3, 0, LEFT],
  ],
  3: [
    [104004038, 0, 2],
    [104004039, 3, 2],
    [104004004, 1, 0],
    [104004027, 0, 0, RIGHT],
    [104004003, 4, 0, LEFT],
  ],
  4: [[104004050, 0, 2]],
  5: [
    [104004010, 2, 1],
    [104004012, 0, 2],
  ],
};

const DAY = 58;
/** Moves the whole family into a house that is paid for. */
function moveIn(hour: number, houseId = 1): void {
  const { mgrHouseBuy, mgrGameTimer } = game;
  // The parents arrive on day 38 and the house is shown on day 58. The clock has to jump before
  // `trySisterComing`, because 小禾 follows only after some days.
  mgrGameTimer.setDayAndTime(DAY - 20, 8 * 3600);
  mgrHouseBuy.enterFirstPhase();
  mgrHouseBuy.buyHousePayment(houseId, true);
  mgrGameTimer.setDayAndTime(DAY, hour * 3600);
  mgrHouseBuy.trySisterComing();
  // The payment goes by the id of the house, but `takeHouse` wants its type.
  mgrHouseBuy.takeHouse(cfg.get_house_db(houseId)!.type);
  // Closes the dialog that shows the new key.
  game.mgrDirector.closeAllViews();
}
function furnish(bTables = true): void {
  const { prefab } = cfg.get_house_db(1)!;
  for (const [roomId, pieces] of Object.entries(cosy))
    for (const { furnitureId, x, y, type } of stand(prefab, Number(roomId), pieces)) {
      // A table that is left out goes neither into the bag nor into the house, which makes the
      // family eat on the floor.
      if (!bTables && cfg.get_furniture_db(furnitureId)?.bTable) continue;
      // One piece is added for each one placed, so the bag covers what stands in the house.
      game.mgrBag.addItemAmount(furnitureId, 1, '');
      game.mgrHouseDecoration.addHouseData(1, Number(roomId), furnitureId, x, y, type);
    }
  // The family's photo, on the wall of the living room.
  game.mgrBag.addItemAmount(104004061, 1, '');
  // These coordinates are used as they are, while the pieces in `cosy` pass through `stand` first.
  game.mgrHouseDecoration.addHouseData(1, 101, 104004061, 410, 443, 1);
}
/** Shows the house at night, with everybody in bed. */
const asleep = async () => {
  // `home` is declared further down. That works because it's read only when this function runs,
  // after the module has loaded.
  await home(20.9)();
  const night = openView('vHouseBrowsingDialog', { houseId: 1, bChangeDay: true });
  night.waitLoadingFinished(() => {
    night.nodeCutSceneAnimation1.active = false;
  });
};
const fillBag = () => {
  // The amounts run 1, 2, 3, 1, 2, 3 and so on, so single pieces and stacks both appear.
  for (const [i, id] of [104004017, 104004003, 104004001, 104004013, 104004014, 104004007, 104004010, 104004015, 104004021, 104004053].entries())
    game.mgrBag.addItemAmount(id, 1 + (i % 3), '');
};
/** Moves the piano with touches, as a player would. */
function carryPiano(editor: vHouseDecorationDialog): void {
  const camera = editor.nodeCamera.getComponent(Camera)!;
  // The start is a point on the screen, but the goal is a place in the house, which the camera
  // turns into a screen point.
  const [from, to] = [{ x: 600, y: 300 }, camera.toScreen({ x: 260, y: 250 })];
  // Each touch carries its start, the previous point and the current one. The shared id 9 makes
  // the three a single finger's drag.
  const steps = [new Touch(9, 'began', from, from, from), new Touch(9, 'moved', from, from, to), new Touch(9, 'ended', from, to, to)];
  for (const touch of steps) editor.onClickItem(104004017, touch);
}
/** Moves the whole family into its one-room flat. */
const rent = (hour: number) => {
  const { mgrHouseBuy, mgrGameTimer } = game;
  mgrGameTimer.setDayAndTime(37, 8 * 3600);
  mgrHouseBuy.enterFirstPhase();
  // Nine days after the arrival, so 小禾 can come as well.
  mgrGameTimer.setDayAndTime(46, hour * 3600);
  mgrHouseBuy.trySisterComing();
};
const rentedNight = async () => {
  await prepareScene('town');
  rent(20.9);
  return openView('vRentingHouseDialog', { bChangeDay: true });
};
const rich = () => game.mgrBag.addItemAmount(2, 1240, '');
/**
 * Returns a function, so nothing is set up until the scene is chosen. Without `bTables`, `furnish`
 * falls back to its default and places the tables.
 */
const home = (hour: number, bTables?: boolean) => async () => {
  await prepareScene('town');
  moveIn(hour);
  furnish(bTables);
};
/** A villa with two hundred pieces of furniture on one floor. */
const crammed = async () => {
  await prepareScene('town');
  moveIn(19, 6);
  const small = [104004003, 104004027, 104004014, 104004043, 104004021, 104004047, 104004049];
  const { rooms } = homePlans.villa!;
  // Cuts each room into squares of 40, column by column. A room of 200 by 80 has 5 × 2 = 10
  // squares, and number 3 lies at x + 40, y + 40.
  const squares = rooms.flatMap(({ id, x, y, width, height }) =>
    Array.from({ length: Math.floor(width / 40) * Math.floor(height / 40) }, (_, i) => ({
      id,
      x: x + 40 * Math.floor(i / (height / 40)),
      y: y + 40 * (i % (height / 40)),
    })),
  );
  // The seven small pieces take turns, so square 7 gets the same kind as square 0.
  for (const [i, { id, x, y }] of squares.slice(0, 200).entries()) {
    const furnitureId = small[i % small.length]!;
    game.mgrBag.addItemAmount(furnitureId, 1, '');
    game.mgrHouseDecoration.addHouseData(6, id, furnitureId, x, y, 1);
  }
  game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: 6 });
};

export default {
  views: {
    vHouseDecorationDialog: () => ({ houseId: 1 }),
    vHouseBrowsingDialog: () => ({ houseId: 1 }),
  },
  fills: {
    vHouseDecorationDialog: () => {
      // Furniture that can still be placed is left alone; the bag is filled only when there is
      // none.
      if (game.mgrHouseDecoration.getCanUseFurnitureIds().length === 0) fillBag();
    },
    vFurnitureSellDialog: () => {
      for (const furnitureId of [104004002, 104004003, 104004017]) game.mgrBag.addItemAmount(furnitureId, 2, '');
      rich();
    },
    vRentingHouseDialog: () => rent(18.6),
    vFurnitureShopDialog: rich,
  },
  scenes: {
    /** Supper in the flat, and in a house. */
    supperFlat: async () => {
      await prepareScene('town');
      rent(18.2);
      rich();
      sitDown(openView('vRentingHouseDialog', {}));
    },
    supperHome: async () => {
      await home(18.2)();
      rich();
      sitDown(openView('vHouseBrowsingDialog', { houseId: 1 }));
    },
    supperOnFloor: async () => {
      await home(18.2, false)();
      sitDown(openView('vHouseBrowsingDialog', { houseId: 1 }));
    },
    noBeds: async () => {
      await prepareScene('town');
      // Replaces the manager's answers and skips the moving in: the family is in town and house 2
      // is theirs, whatever type is asked for. No furniture is placed, hence no beds.
      const family = { isFamilyInTown: () => true, getParentsLiveType: () => 4, isSisterComed: () => true, getHaveHouseIdByType: () => 2 };
      Object.assign(game.mgrHouseBuy, family);
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 230, '');
    },
    home: home(10.5),
    homeEvening: home(19.7),
    homeNight: asleep,
    rentedWay: async () => {
      await rentedNight();
    },
    // The same night as `rentedWay`, with the cut scene switched off once the view has loaded.
    rentedNight: async () => {
      const night = await rentedNight();
      night.waitLoadingFinished(() => {
        night.nodeCutSceneAnimation1.active = false;
      });
    },
    homeCrammed: crammed,
    /** The piano has just been placed. */
    decorating: async () => {
      await home(10.5)();
      fillBag();
      const editor = openView('vHouseDecorationDialog', { houseId: 1 });
      editor.waitLoadingFinished(() => Timer.callLater(0.3, () => carryPiano(editor), editor));
    },
  },
} satisfies Samples;
