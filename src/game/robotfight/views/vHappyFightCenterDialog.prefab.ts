import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import { area, bubble, closeButton, deco, group, mainButton, picture, roundButton, text } from '@/kit/words';

/** 小光's back yard, with the robot in the middle and the ways to its dialogs around it. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/yard', { x: 0, y: 0 }),
  picture('game/robothall/bench', { x: 0, y: -150 }),
  figure('nodeRobotRoot', 1.8, { x: 0, y: -146 }),
  group('nodeSays', bubble('speech', [text('labelSays', 'title')], { speaker: 'below', padding: { left: 16, right: 16, top: 9, bottom: 11 } }), {
    x: 0,
    y: 130,
  }),
  roundButton('buttonProp', 'capsule-victory-hand', '扭蛋机', { size: 104, x: -330, y: 96 }),
  roundButton('buttonSupply', 'wrench', '补给', { size: 104, x: -390, y: -56 }),
  roundButton('buttonTower', 'building-construction', '筒子楼', { size: 104, x: 330, y: 96 }),
  group('nodeBtnUpgradeRewardRotate', deco('rays'), { x: 390, y: -56 }),
  roundButton('buttonUpgradeReward', 'wrapped-gift', '升级礼', { size: 104, x: 390, y: -56 }),
  group('nodeBtnRobotInfo', roundButton('buttonRobotInfo', 'robot', '它的事', { size: 104 }), { x: -210, y: -160 }),
  mainButton('buttonTrain', '练一场', { width: 230, height: 68, x: 190, y: -214 }),
  sign('我的机器人', { x: -390, y: 250, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT' }),
]);
