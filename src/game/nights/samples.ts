/*
 * Supplies the contexts and game states with which the night views can be shown as samples.
 * Entries under `scenes` first prepare a town and then change the game through its managers, so
 * `prepareScene` has to finish before them.
 */
import { ROOM_THINGS } from '#content/goods/savedFor';
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** The step in which the sister gets her hairpin back. */
const HAIRPIN = 206_207_080;
const book = (grade: number) => () => {
  // Without a loaded role the booking is skipped.
  if (game.mgrGameTimer.loadedRoleId) game.mgrHotel.setTodaySelectType(grade);
};
export default {
  views: {
    vHotelRoomCard: () => ({ grade: 2, fOnBooked: () => {} }),
    vLightEventDialog: () => ({ fOnFinished: () => {} }),
    vOwnRoomDialog: () => ({}),
  },
  fills: {
    vLightEventHotelDialog: book(2),
    v2LightEventHotelDialog: book(1),
  },
  scenes: {
    hotelNight: async () => {
      await prepareScene('town');
      game.mgrHotel.setTodaySelectType(2);
    },
    betterRoom: async () => {
      await prepareScene('town2');
      // The items come before the renting, which uses the player's means.
      game.mgrBag.addItemAmount(2, 4000, '');
      game.mgrRentHouse.rentHose(1);
    },
    ownThings: async () => {
      await prepareScene('town2');
      game.mgrBag.addItemAmount(2, 700, '');
      game.mgrRentHouse.rentHose(1);
      for (const itemId of Object.values(ROOM_THINGS)) game.mgrBag.addItemAmount(itemId, 1, '');
      game.mgrPlot.unlockNewTaskId(HAIRPIN);
      // The step is unlocked first, then its base task is finished. The `!` marks require that
      // both the row and its `baseTaskId` exist.
      game.mgrTask.finishBaseTask(cfg.get_plot_main_task_db(HAIRPIN)!.baseTaskId!);
    },
    rentNight: async () => {
      await prepareScene('town2');
      game.mgrBag.addItemAmount(2, 700, '');
      game.mgrRentHouse.rentHose(1);
    },
  },
} satisfies Samples;
