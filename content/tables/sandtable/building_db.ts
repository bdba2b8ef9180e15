import { rows } from '@/cfg';

// About half of a building's battles have to be won to open the next one.
export default rows('building_db', 'common', [
  { id: 1, name: '老街面馆', desc: '怎么吃，吃什么，先吵完再端上来。', unlockDesc: '', condition: '', bStage: true },
  { id: 2, name: '剪刀手理发', desc: '剪多少，笑多久，镜子不说话。', unlockDesc: '先在老街面馆吵赢三场。', condition: 'SANDWON(1)>=3', bStage: true },
  {
    id: 3,
    name: '永兴医院',
    desc: '怎么样才算对自己好，谁都有偏方。',
    unlockDesc: '先在剪刀手理发吵赢三场。',
    condition: 'SANDWON(2)>=3',
    bStage: true,
  },
  { id: 4, name: '有福杂货', desc: '找零找糖，算不算找？', unlockDesc: '先在永兴医院吵赢三场。', condition: 'SANDWON(3)>=3', bStage: true },
  { id: 5, name: '永兴银行', desc: '日子怎么过，柜台上没有答案。', unlockDesc: '先在有福杂货吵赢三场。', condition: 'SANDWON(4)>=3', bStage: true },
  { id: 6, name: '练兵帐篷', desc: '替你说话的人，都在这儿歇着。', unlockDesc: '先吵赢一场，再来练兵。', condition: 'SANDWON(1)>=1', bStage: false },
  { id: 7, name: '信念井', desc: '', unlockDesc: '先在老街面馆吵赢两场，井里才有水。', condition: 'SANDWON(1)>=2', bStage: false },
]);
