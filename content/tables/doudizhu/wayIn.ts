import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const CARDS = ['cards', 'cardsLine'];
/**
 * Where endings of card games are offered: by 葛老爷子, who plays them, by him in the large park, and at the park on the square. The last is needed
 * because he is in the fields all day while he is a warden.
 */
const [GE, GE_IN_PARK, PARK] = [47, 1047, 120];

/** No task leads there, because 葛老爷子 calls out for players himself. */
export default wayIn({
  offers: {
    cards: {
      id: 517_013_010,
      name: '残局',
      Condition: 'DAY>4',
      effects: [{ ...opens('vDouDiZhuHopelessDialog'), check: { verb: 'cards.sit' } }],
    },
    cardsLine: { id: 517_013_020, name: '闯关奖励', Condition: 'DAY>4', effects: [opens('vDouDizhuWarOrderDialog')] },
  },
  talk: [
    [GE, '', [], CARDS],
    [GE_IN_PARK, '', [], CARDS],
    [PARK, '', [], CARDS],
  ],
  moments: [
    [GE, 'DAY==5', '/happy 三缺一！……那三个回家吃饭了。两个人也能打：残局！'],
    [GE, 'DAY>4&&CARDSWON==0', '两家的牌都摊开。你看得见我，我看得见你，谁也别赖谁。'],
    [GE, 'CARDSTODAY>0&&CARDSTODAY<4', '/angry 刚才那副不算！……算。下一副，你要不起。'],
    [GE, 'CARDSTODAY>3', '/tired 四副全让你破了。今晚我不睡，我跟牌聊聊。'],
    [GE, 'CARDSWON>0&&CARDSTODAY==0', '新的四副，越往后越难。第四副我自己都怕。'],
    [GE, 'CARDSWON>19', '我老伴问，晾衣绳上怎么全是牌。我说，你问他。'],
    [PARK, 'DAY>4', '石桌上摊着两把牌，一顶呢帽压着，谁路过都想了一会儿。'],
  ],
  passing: { NPCGodizhulaotou: ['三缺一！谁来？', '别走，看一眼牌再走！'] },
});
