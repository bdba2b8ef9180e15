import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const doors: Record<string, { full: number; go(play: Play): Promise<void>; site: string }> = {
  bricks: {
    full: 17,
    go: async (play) => {
      await play.open('vMoveBrickStartDialog');
      await play.tap('vMoveBrickStartDialog/buttonStart');
    },
    site: 'vMoveBrickGameDialogV2',
  },
  'three men': {
    full: 28,
    go: async (play) => {
      await play.open('vContractorStartDialog');
      await play.tap('vContractorStartDialog/buttonStart');
    },
    site: 'vEngineeringMoveBrickDialog',
  },
  'the wood': {
    full: 18,
    go: async (play) => {
      play.game.mgrBag.addItemAmount(10_040, 1, '', false, { durability: 50 });
      play.game.mgrFelling.verbs['felling.enter'].run({ verb: 'felling.enter' }, { npcTag: '' });
      await play.settle();
    },
    site: 'vFellingDialog',
  },
  'a rented car': {
    full: 16,
    go: async (play) => {
      await play.open('vRentCarDialog');
      await play.tap('vRentCarDialog/buttonRent');
    },
    site: 'vPromptDialog/确定',
  },
};

it.each(Object.entries(doors))(
  'a player who would be starving after %s is offered a meal first, but can still begin the job',
  async (_, { full, go, site }) => {
    const play = await newGame({ slot: 1, day: 45, hour: 10, gold: 2000 });
    play.closeAll();
    const meal = Object.values(play.table('food_db')).find(({ fullNum }) => fullNum > 20)!;
    play.game.mgrBag.addItemAmount(meal.id, 1, '');
    play.body.full = full;
    await go(play);
    expect(play.texts().join()).toMatch(/干完这一班，饱腹还剩[0-4]。/);
    await play.tap('vPromptDialog/先吃饭');
    await play.settle();
    expect(play.dialogs()).toEqual(['vBagDialog']);
    play.closeAll();
    await go(play);
    await play.tap('vPromptDialog/照样去');
    await play.appears(site, 20);
  },
);
