import { letterOf, POST_EQUIP_TYPE, SUBJECT, thanksFor, wallOf } from '#content/town/letters';
import { people } from '#content/town/people';
import { prepareScene, type Samples } from '@/play/samples';
import { feastTime, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { type MemberEntry, nobody, processScore, yesterday } from './groups/entries';
import { Guild } from './groups/Guild';
import type { Gift, Letter } from './letter';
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

/** Puts some letters into the box. */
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

// ——— help groups

const own = () => game.mgrAccount.getFullAccountId();
const member = (place: number, of: Partial<MemberEntry>): MemberEntry => ({ ...nobody, uid: String(place), score: '1', ...of });
/** A neighbour of the town as a member of a group. */
const neighbour = (place: number, person: number, wish: Gift[]): MemberEntry => {
  const { postId, look } = people[person]!;
  const { headwear, cloth, emote, hairStyle, hairDye } = POST_EQUIP_TYPE;
  const wears = [
    [headwear, look.headwear],
    [cloth, look.cloth],
    [emote, look.emote],
    [hairStyle, look.hair],
    [hairDye, look.dye],
  ];
  const does = { wishList: JSON.stringify(wish), messageId: String(wallOf(person, 0)), advCount: '6', helpCount: '9' };
  return member(place, { postId, equipIds: JSON.stringify(wears), ...does });
};
/** Gives the player a group with two neighbours, one of whom has no wish. */
function moveIn(bPresident: boolean): void {
  const { mgrPostbox } = game;
  const president = bPresident ? own() : people[0]!.postId;
  Object.assign(mgrPostbox.record, { myGuildId: '1', myGuildOrder: bPresident ? '1' : '3', myPresidentPostId: president });
  const me = member(bPresident ? 1 : 3, {
    postId: own(),
    equipIds: JSON.stringify(mgrPostbox.getSelfEquipIds()),
    messageId: '1',
    wishList: '[[1,5],[5,2]]',
    helpCount: '7',
  });
  const others = [
    neighbour(bPresident ? 3 : 1, 0, [
      [1, 3],
      [4, 1],
    ]),
    neighbour(2, 13, []),
  ];
  Guild.myGuildMemberInfo = me;
  Guild.myGuildMemberInfos = [me, ...others].sort((a, b) => Number(a.uid) - Number(b.uid));
  Guild.myGuildInfo = { uid: '1', score: processScore(3, 4), postId: president, lastOnlinetime: yesterday(), equipIds: '[]' };
}
function knock(): number {
  const { mgrPostbox } = game;
  const { allApplicantInfos } = mgrPostbox.record;
  for (const [i, { postId }] of Object.keys(allApplicantInfos).length > 0 ? [] : people.slice(32, 36).entries()) {
    const uid = 900 + i;
    allApplicantInfos[uid] = { uid, base: { applicantPostId: postId, applyTime: feastTime(), guildId: '1', equipIds: [] }, state: i };
  }
  return 900;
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
    vPostboxHelpEachOtherDialog: () => {
      moveIn(false);
      return {};
    },
    vPostboxHelpMsgTipDialog: () => {
      knock();
      return {};
    },
    vPostboxHelpRewardDialog: () => ({
      items: [
        [ItemConst.ITEM_ID_POST_ENVELOPE, 1],
        [104001304, 2],
      ],
    }),
    vPostboxHelpWishDialog: () => ({ fOnClick: () => {} }),
    vPostboxHelpTryJoinSpecialDialog: () => ({ accountRank: 12, onSureCb: () => {} }),
    vPostboxSendAccountDialog: () => ({ accountSeason: 1, accountRank: 104, onSureCb: () => {} }),
  },
  cells: {
    vPostboxHelpEachOtherItem: () => [neighbour(2, 0, [[1, 3]]), []],
    vPostBoxHelpMsgTipItem: () => [knock()],
    vPostboxItem: () => [firstUid(), 0],
    vPostboxLookItem: () => [[1, 3], firstUid()],
    vPostboxSendItem: () => [[1, 3]],
    vPostboxCompensateItem: () => [[1, 3]],
    vPostboxSendItemItem2: () => [[1, 3]],
  },
  scenes: {
    helpGroupLed: async () => {
      await prepareScene('town');
      moveIn(true);
      knock();
      game.mgrDirector.openDialog('vPostboxHelpEachOtherDialog');
    },
    /** The summer weeks in which help counts fivefold, with the far end of the house. */
    helpGroupSummer: async () => {
      moveDate(new Date(2027, 6, 20, 12).getTime());
      await prepareScene('town');
      moveIn(true);
      game.mgrDirector.openDialog('vPostboxHelpEachOtherDialog');
    },
    helpGroupsFound: async () => {
      await prepareScene('town');
      game.mgrDirector.openDialog('vPostboxHelpTryJoinDialog');
      game.mgrPostbox.tryFindGuild();
    },
    letterFromOffice: async () => {
      await prepareScene('letters');
      game.mgrDirector.openDialog('vPostboxLookDialog', { uid: game.mgrPostbox.getPostArrNew().at(-1)! });
    },
    letters: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('BuildingPostbox');
      game.mgrGame.setRolePos({ x, y: y - 40 });
      fillBox();
    },
  },
} satisfies Samples;
