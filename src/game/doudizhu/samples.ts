import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import type { DouDiZhuHopeLessCtrl } from './DouDiZhuHopeLessCtrl';
import { DouDiZhuPoker } from './DouDiZhuPoker';

/** Opens an ending in which the player has just played these cards, or has passed if there are none. */
async function lay(id: number, cards = ''): Promise<void> {
  await prepareScene('town');
  game.mgrDouDiZhu.debugId = id;
  const view = game.mgrDirector.openDialog('vDouDiZhuHopelessDialog');
  await new Promise<void>((loaded) => void view.waitLoadingFinished(loaded));
  const { farmer } = Reflect.get(view, 'ctrl') as DouDiZhuHopeLessCtrl;
  const wanted = cards.split(' ').map((name) => DouDiZhuPoker.textToNumber(name));
  for (const card of farmer.pokers) {
    const at = wanted.indexOf(card.number);
    if (at < 0) continue;
    wanted.splice(at, 1);
    card.doSelect();
  }
  if (cards) farmer.playPokerList();
  else farmer.playPass();
}

export default {
  scenes: {
    /** The washing line after 17 wins, with some of its prizes taken. */
    cardsLine: async () => {
      await prepareScene('town');
      for (let won = 0; won < 17; won++) game.mgrDouDiZhu.addWinCount();
      Object.assign(Reflect.get(game.mgrDouDiZhu, 'record') as object, { getedNormalWarOrderLevels: [1, 2, 3], getedAdWarOrderLevels: [1] });
    },
    cardsStraight: () => lay(77, '7 8 9 10 J'),
    cardsPlane: () => lay(85),
    cardsBomb: () => lay(66, '5 5 5 5'),
    cardsRocket: () => lay(100, 'S X'),
  },
} satisfies Samples;
