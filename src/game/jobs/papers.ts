import type { Paper } from '@/kit/testPaper';

/** The entrance test for sorting parcels. */
export const sorting: Paper = {
  title: '快递分拣员招聘考试',
  examiner: 'ExpressChief',
  at: 'warehouse',
  questions: [
    { asks: '包裹上写着“易碎”，应该？', answers: ['用力试试', '压在最下面', '轻轻放'], right: 3 },
    { asks: '寄到南城的包裹，放哪个筐？', answers: ['南城的筐', '最近的筐', '顺眼的筐'], right: 1 },
    { asks: '包裹自己在响，怎么办？', answers: ['报告站长', '摇一摇', '跟着唱'], right: 1 },
    { asks: '地址只写了“老地方”，怎么办？', answers: ['送去老地方', '放回车上', '打电话问'], right: 3 },
    { asks: '传送带卡住了，先做什么？', answers: ['伸手去掏', '睡一会儿', '按停，喊人'], right: 3 },
    { asks: '一分钟分十件，十分钟几件？', answers: ['一百件', '十件', '看心情'], right: 1 },
    { asks: '收件人是你自己，怎么办？', answers: ['现在就拆', '照样放进筐', '请假去收'], right: 2 },
  ],
};

/** The entrance test for delivering meals. */
export const delivery: Paper = {
  title: '外卖骑手招聘考试',
  examiner: 'DeliveryPerson',
  at: 'restaurant',
  questions: [
    { asks: '汤洒了一半，怎么说？', answers: ['本来就这么多', '实话实说', '天热，蒸发了'], right: 2 },
    { asks: '红灯亮着，还剩一分钟送到？', answers: ['冲过去', '推着车冲过去', '等绿灯'], right: 3 },
    { asks: '顾客住六楼，没有电梯？', answers: ['喊他下来', '爬上去', '往上扔'], right: 2 },
    { asks: '餐箱里最不该放的是？', answers: ['面条', '奶茶', '袜子'], right: 3 },
    { asks: '顾客不接电话，怎么办？', answers: ['再打一个', '替他吃了', '替他接'], right: 1 },
    { asks: '下雨了，雨衣先给谁穿？', answers: ['饭', '车', '云'], right: 1 },
    { asks: '好评是怎么来的？', answers: ['求来的', '跑来的', '梦来的'], right: 2 },
  ],
};
