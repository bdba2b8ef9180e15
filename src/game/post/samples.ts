import { letterOf, SUBJECT, thanksFor } from '#content/town/letters';
import { people } from '#content/town/people';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { Letter } from './letter';
import { officeLetter } from './ownLetters';
import { emptySlots } from './slots';

const from = (person: number, subject: number, thanks: number, items: Letter['items']): Letter => ({
  ...officeLetter('1_141'),
  type1: 1,
  type2: 2,
  sendUserId: people[person]!.postId,
  titleId: thanksFor(thanks),
  contentId: letterOf(person, subject),
  items,
  senderUuid: people[person]!.uid,
});

/** A morning with the flag up. */
function fillBox(): void {
  const { mgrPostbox, mgrBag } = game;
  if (mgrPostbox.getPostArrNew().length > 0) return;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_POST_ENVELOPE, 6, '');
  mgrPostbox.doAddPostBase({ ...officeLetter('1_141'), titleId: 24, contentId: 211, items: [[41, 5]] }, true);
  mgrPostbox.doAddPostBase(from(22, SUBJECT.night, 4, [[1, 1]]), true);
  mgrPostbox.doAddPostBase(
    from(3, SUBJECT.food, 1, [
      [1, 1],
      [5, 2],
      [41, 1],
    ]),
    true,
  );
}
const firstUid = (): number => {
  fillBox();
  return game.mgrPostbox.getPostArrNew()[0]!;
};

export default {
  views: {
    vPostboxLookDialog: () => ({ uid: firstUid() }),
    vPostboxSendDialog: () => ({ replyPostId: firstUid() }),
    vPostboxSendChooseDialog: () => ({ bContent: true, contentId: 4, onChooseCb: () => {} }),
    vPostboxSendItemDialog: () => ({ idx: 0, chooseItems: Object.assign(emptySlots(), { 0: [1, 3] }), bGet: false, onSureCb: () => {} }),
    vPostboxSendAccountDialog: () => ({ accountSeason: 1, accountRank: 104, onSureCb: () => {} }),
  },
  cells: {
    vPostboxItem: () => [firstUid(), 0],
    vPostboxLookItem: () => [[1, 3], firstUid()],
    vPostboxSendItem: () => [[1, 3]],
    vPostboxCompensateItem: () => [[1, 3]],
    vPostboxSendItemItem2: () => [[1, 3]],
  },
  scenes: {
    letterFromOffice: async () => {
      await prepareScene('letters');
      game.mgrDirector.openDialog('vPostboxLookDialog', { uid: game.mgrPostbox.getPostArrNew().at(-1) });
    },
    letters: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('BuildingPostbox');
      game.mgrGame.setRolePos({ x, y: y - 40 });
      fillBox();
    },
  },
} satisfies Samples;
