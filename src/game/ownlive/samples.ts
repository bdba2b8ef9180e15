import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const [MEGAPHONE, SPARKLES] = [128_011_001, 128_011_002];

/** Gives the player a channel that has streamed before, with some effects in the bag. */
const known = (): void => {
  const { mgrOutdoorLive, mgrBag } = game;
  mgrOutdoorLive.openExplain();
  for (let i = 0; i < 90; i++) {
    mgrOutdoorLive.tryAddFans(12);
    mgrOutdoorLive.tryAddHeat(9);
  }
  mgrBag.addItemAmount(MEGAPHONE, 2, '');
  mgrBag.addItemAmount(SPARKLES, 1, '');
};
const onAir = (scene: string) => async (): Promise<void> => {
  await prepareScene(scene);
  known();
  game.mgrOutdoorLive.startOutdoorLive(1);
};

export default {
  fills: {
    vOutdoorLivePrepareDialog: known,
    vOutdoorLiveMessageDialog: () => game.mgrOutdoorLive.generateMessage(),
  },
  views: {
    vOutdoorLiveBuyEffDialog: () => ({ itemId: MEGAPHONE }),
    vOutdoorLiveOverDialog: () => ({ liveIncome: 42, fansAddNum: 37, heatAddValue: 96 }),
  },
  scenes: {
    /** The street during a stream; `--seconds 15` gives the viewers time to write. */
    onAir: onAir('town'),
    onAirFarm: onAir('farm'),
    onAirRider: onAir('orders'),
    onAirCollecting: onAir('collecting'),
  },
} satisfies Samples;
