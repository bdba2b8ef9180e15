/*
 * Sets up the hunt's views and one scene for display without playing up to them. The dialogs get
 * ready-made contexts, and the scene puts the player beside a hole.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const [HOE, FROG, RING] = [9301, 127_003_004, 127_003_010];
const PLACE = 2;

export default {
  views: {
    vDigTreasureChooseDialog: () => ({ itemId: RING, digCount: 2, callback: () => {} }),
    vGetDigTreasureItemDialog: () => ({ itemId: FROG, ticketNum: 2 }),
  },
  scenes: {
    /** The player with a hoe beside an open hole in the park. */
    treasureFound: async () => {
      // Has to finish first, as the lines below use the bag and the map.
      await prepareScene('town');
      for (const itemId of [HOE, ItemConst.ITEM_ID_DETECTOR]) game.mgrBag.addItemAmount(itemId, 1, '', true);
      const { mgrDigTreasure, mgrGame } = game;
      const { x, y } = mgrGame.getPathPointData(`treasure${PLACE}`)!;
      mgrGame.setRolePos({ x: x + 60, y: y - 10 });
      mgrDigTreasure.changeDigToolId(HOE);
      // Written straight into the record, from which the spot draws itself. Two strokes of three
      // are used, so digging on is still offered.
      Object.assign(mgrDigTreasure.getTreasurePosInfo(PLACE)!, { bTreasure: true, bExpose: true, digCount: 2, itemId: FROG });
    },
  },
} satisfies Samples;
