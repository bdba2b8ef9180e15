/*
 * Connects the museum's house, its attendant and the ladder with what the player can do there.
 * `offers` defines the options, and `talk` refers to them by key. Two options warp the player,
 * into the hall or from the ladder back to the building, and the others open dialogs. `moments`
 * adds lines that depend on the relics in the hall.
 */
import { person, thing } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const [HOUSE, WU, LADDER] = [154, 83, 197];
/**
 * The option `museumDesk` hands this to the general shop dialog as its `type`.
 */
const DESK = 22;
/**
 * Keys of `offers`, which must match exactly. The house and the attendant share these four, and
 * the house puts `museumHall` in front.
 */
const desk = ['identifyRelic', 'donateRelic', 'museumPoints', 'museumDesk'];

/**
 * Conditions may overlap: with 24 relics, `RELICS>=6` and `RELICS>=24` both hold.
 */
export default wayIn({
  answers: [person(WU, 'NPCMuseum', '伍大爷'), thing(LADDER, 'CaveLadder', '梯子')],
  offers: {
    museumHall: { id: 527_003_010, name: '进展厅', effects: [{ do: 'warp', to: 'AreaMuseumIn', loadingId: 5 }] },
    identifyRelic: { id: 527_003_020, name: '鉴定', effects: [opens('vMuseumIdentifyDialog')] },
    donateRelic: { id: 527_003_030, name: '捐赠', effects: [opens('vMuseumDonateDialog')] },
    museumPoints: { id: 527_003_040, name: '积分兑换', effects: [opens('vMuseumShopDialog')] },
    museumDesk: { id: 527_003_050, name: '买探测器', effects: [opens('vGeneralShopDialog', { type: DESK })] },
    climbOut: { id: 527_003_060, name: '爬上去', effects: [{ do: 'warp', to: 'BuildingMuseum', loadingId: 14 }] },
  },
  talk: [
    [HOUSE, 'NPCMuseum', [], ['museumHall', ...desk]],
    [
      WU,
      'NPCMuseum',
      ['/smile 嘘。（收音机里正在报天气。）……好了，两千年前也是晴。', '看展品别出声，它们在打瞌睡。看人也一样。', '台子我天天擦。空着的擦两遍。'],
      desk,
    ],
    [LADDER, '', ['一架木梯子。最上面那一级，有人刻了个“到”。'], ['climbOut']],
  ],
  moments: [
    [WU, 'RELICS==0', '/smile 二十四个台子，一个也没缺，缺的是上头那位。'],
    [WU, 'RELICS>=6', '/happy 现在闭馆要道晚安了。以前不用。'],
    [WU, 'RELICS>=24', '/cry 满了。……收音机怎么也不响了，它是不是也看呆了。'],
    // Neighbours mention the relics that stand in the hall.
    [8, 'RELIC(127001007)>0', '/happy 博物馆那位搬砖的看见没有？腰弯得对！工钱……我替他记着呢。'],
    [17, 'RELIC(127001001)>0', '那碗是啃的。磕的没那么香。'],
    [30, 'RELIC(127001005)>0', '/happy 酒账是我家祖上的！要不，你先还一坛？'],
    [13, 'RELIC(127001012)>0', '/shy 枕头我都加了棉花。你去博物馆看看那块砖，就知道为什么了。'],
    [47, 'RELIC(127001019)>0', '/angry 六面六！要不起！……我是说，佩服。'],
    [71, 'RELIC(127001021)>0', '博物馆那盘残局，红方三步胜。将呢？……你看见将了吗？'],
    [33, 'RELIC(127001009)>0', '九十九枚。少的那枚，是他自己留着记账的。我懂。'],
  ],
  passing: { NPCMuseum: ['小点声，它们睡了。', '别碰，碰了它要醒。', '今天的灯，正好。'] },
});
