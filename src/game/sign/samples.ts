import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { DAY_MS } from '@/zvframework/tools/time';

export default {
  scenes: {
    /** The daily rewards on the fourth day. */
    sign: async () => {
      await prepareScene('town');
      const { mgrSign } = game;
      for (let day = 1; day < 4; day++) {
        mgrSign.normalSign();
        if (day < 3) mgrSign.adSign(day);
        Object.assign(Reflect.get(mgrSign, 'record') as object, { signTime: Date.now() - DAY_MS * (5 - day) * 9 });
        mgrSign.checkSignState();
      }
    },
  },
} satisfies Samples;
