import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  views: {
    vAdTrialDialog: () => ({ clothIds: [], vehicleIds: [ItemConst.ITEM_ID_BICYCLE] }),
    vAdRecruitDialog: () => ({ content: '登一天招聘启事，来面试的人会多一些。', btntext1: '算了', btntext2: '花50元' }),
  },
  scenes: {
    sharedVehicle: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('VehicleTrail');
      game.mgrGame.setRolePos({ x, y: y - 60 });
    },
  },
} satisfies Samples;
