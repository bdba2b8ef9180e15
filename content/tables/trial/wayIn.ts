/*
 * Brings in 小试 with his talk, his passing lines and an offer that opens the trial's dialog. His
 * talk finds the offer by its key `trials`, so the two names have to stay the same.
 */
import { person } from '#content/goods/answering';
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const SHI = 56;
/** 苗姐 and 老七, who tell about the trial's keeper. */
const [AGENCY, BEGGAR] = [104, 33];

/**
 * The two townspeople mention him only after day 7 and while `TRIALS` is above 0, so they don't
 * send anybody to a closed door.
 */
export default wayIn({
  answers: [person(SHI, 'NPCZevEduRovAdido', '小试')],
  speakers: { shi: ['小试', 'NPCZevEduRovAdido'] },
  offers: {
    trials: { id: 528_020_010, name: '进去试试', effects: [opens('vZevEduRovAdidoDialog')] },
  },
  talk: [
    [
      SHI,
      'NPCZevEduRovAdido',
      [
        '/happy 门开着。',
        '试试？',
        '/smile 怎么玩？……进去就知道了。',
        '/talk 昨天有人问我门后头是什么。我让他进去。他又问我后头是什么。我又让他进去。',
        '不好玩？出来。好玩？也得出来。',
      ],
      ['trials'],
    ],
  ],
  moments: [
    [SHI, 'TRIALGIFTS>0', '/happy 你的谢礼。拿着。……谢什么？谢你试了。'],
    [SHI, 'RAIN==1', '门里头没下雨。'],
    [SHI, 'ONTRIAL==1', '/wow 你在门里。……我也在。'],
    [AGENCY, 'DAY>7&&TRIALS>0', '想换个活？钟楼底下有个小试，什么都让你先试，试坏了也不算。'],
    [BEGGAR, 'DAY>7&&TRIALS>0', '旁边那小子，开门不收钱。我劝过他，他说他没有门。'],
  ],
  passing: { NPCZevEduRovAdido: ['门开着。', '试试？', '不要钱，真的。', '进来，出去，都行。'] },
});
