/*
 * Lays out the dialog in which a route is planned and then driven. The ground and the map lie at
 * the bottom, with the touch area, the panels and the figures placed after them. Panels for
 * planning and for the run share the same places on the left and right, and `vJinrenLaneDialog`
 * switches between them by making groups active. The names given here become the typed fields of
 * that class, so a renamed node has to be renamed there too.
 */
import { bar } from '@/kit/controls';
import { scroll } from '@/kit/fields';
import { figure } from '@/kit/figure';
import { piece } from '@/kit/piece';
import { sign, titlePlate } from '@/kit/screens';
import {
  area,
  closeButton,
  column,
  gap,
  group,
  icon,
  mainButton,
  okButton,
  panel,
  picture,
  pill,
  plainButton,
  row,
  rule,
  say,
  spot,
  text,
} from '@/kit/words';

/**
 * Width of the side panels. Centred at 409 from the middle, a panel reaches 409 + 93 = 502, which
 * leaves 10 to the edge at 512.
 */
const WIDE = 186;
/**
 * Width of the rows inside a panel. Padding of 12 on both sides leaves 186 - 24 = 162, so 158
 * fits.
 */
const INNER = 158;
/**
 * Shared by `nodeMap` and `nodeUI`, so that a position on the map is the same position in the UI
 * layer. The scores that float up rely on this. It is wider than the 1024 of the area, by 168 on
 * either side.
 */
const WHOLE = { width: 1360, height: 576, x: 0, y: 0 } as const;

/**
 * One line of the score panel: picture, name and score on the left, the number of such points on
 * the right. The `const` type parameter keeps the field name as a literal type, so that the dialog
 * can reach the label by name. The hint is fixed text, while the real score comes from the point
 * rows, so a change there needs a change here.
 */
const kind = <const F extends string>(dot: string, says: string, hint: string, field: F) =>
  row(
    [
      row([picture(`game/sweeping/${dot}`, { width: 18, height: 18 }), say(says, 'label', { size: 14 }), say(`(${hint}分)`, 'note', { size: 13 })], {
        gap: 1,
      }),
      text(field, 'number', { size: 15 }),
    ],
    { width: INNER, spread: true },
  );
/**
 * An icon with its amount. The labels numbered 1 to 4 receive `garbage1Amount` to
 * `garbage4Amount`, so the icons must stay in that order.
 */
const gain = <const F extends string>(which: string, field: F) => row([icon(which, 20), text(field, 'number', { size: 16 })], { gap: 3 });

/**
 * Some positions here are starting values that the dialog changes: `nodeRewards` moves up from
 * -136 during a run, and -136 is written there again for planning; `nodeRewardTag` slides in from
 * the left and out to the right. `nodeCanReward` and `nodeCanNotReward` overlap on purpose, since
 * one of the two is active at a time. `nodePlanner` and `nodeSweeper` are small areas around the
 * feet of a figure, to which the dialog also attaches the speech bubbles.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/sweeping/ground', { width: 1640, height: 672, x: 0, y: 0 }),
  spot('nodeMap', WHOLE),
  spot('nodeGridRoot', { width: 611, height: 470, x: 0, y: -19 }),
  spot('nodeUI', WHOLE),
  group(
    'nodePlanLeft',
    panel(
      [
        say('当前规划得分：', 'note', { size: 15 }),
        row([text('labelCurScore', 'bigNumber'), text('labelNeedScore2', 'number')], { gap: 4 }),
        bar('progressBarScore', { width: INNER, height: 13 }),
        kind('rewardDot', '奖励点', '+100', 'labelPassedRewardNum'),
        kind('eventDot', '事件点', '+50', 'labelPassedEventNum'),
        kind('supplyDot', '补给点', '-10', 'labelPassedSupplyNum'),
        kind('taskDot', '任务点', '+200', 'labelPassedTaskNum'),
        rule(INNER),
        row([row([icon('battery', 22), say('电力:', 'note', { size: 15 })], { gap: 5 }), text('labelPower', 'number')], {
          width: INNER,
          spread: true,
        }),
        row([say('预计耗时：', 'note', { size: 15 }), text('labelWillCostTime', 'label', { size: 15 })], { width: INNER, spread: true }),
      ],
      { width: WIDE, gap: 5, padding: 12, align: 'start' },
    ),
    { x: -409, y: 64, anchor: 'LL' },
  ),
  group(
    'nodeRunLeft',
    panel(
      [
        say('车车行驶中...', 'label'),
        text('labelRestRunTime', 'label', { size: 15 }),
        bar('progressBarRestRunTime', { width: INNER, height: 15 }),
        gap(4),
        mainButton('buttonReward', '领取奖励', { width: INNER, height: 54 }),
        group(
          'nodeNoRewardBtns',
          column(
            [
              plainButton('buttonRestart', '重新规划', { width: INNER, height: 46 }),
              okButton('buttonAdFinish', '立即结束', { width: INNER, height: 46, icon: 'video' }),
            ],
            { gap: 8 },
          ),
        ),
      ],
      { width: WIDE, gap: 8, padding: 12 },
    ),
    { x: -409, y: 100, anchor: 'LL' },
  ),
  group(
    'nodeRewards',
    panel(
      [
        row([say('预计获得：', 'note', { size: 15 }), gain('coin', 'labelMoney')], { gap: 2 }),
        row([gain('plastic-bottle', 'labelRewardAmount1'), gain('cardboard', 'labelRewardAmount2')], { gap: 12 }),
        row([gain('scrap-iron', 'labelRewardAmount3'), gain('pager', 'labelRewardAmount4')], { gap: 12 }),
      ],
      { width: WIDE, gap: 4, padding: 8 },
    ),
    { x: -409, y: -136, anchor: 'LL' },
  ),
  group(
    'nodePlanRight',
    area({ width: WIDE, height: 470 }, [
      group(
        'nodeCountReward',
        area({ width: WIDE, height: 90 }, [
          panel([], { width: WIDE, height: 90, x: 0, y: 0 }),
          picture('game/sweeping/blueprint', { width: 54, height: 54, x: -54, y: 2 }),
          group(
            'nodeCanNotReward',
            column(
              [say('规划路线', 'note', { size: 15 }), row([text('labelPlayedCount', 'number'), text('labelNeedPlayCount', 'label')], { gap: 1 })],
              { gap: 1 },
            ),
            { x: 32, y: 13 },
          ),
          group('nodeCanReward', okButton('buttonCountReward', '领蓝图', { width: 92, height: 44, size: 18 }), { x: 32, y: 10 }),
          bar('progressBarRewardCount', { width: 92, height: 12, x: 32, y: -28 }),
        ]),
        { x: 0, y: 188 },
      ),
      group(
        'nodeTools',
        row(
          [
            okButton('buttonPlan', '画线', { width: 90, height: 50, size: 21 }),
            plainButton('buttonClean', '擦掉', { width: 90, height: 50, size: 21 }),
          ],
          { gap: 6 },
        ),
        { x: 0, y: 108 },
      ),
      group('nodeAdReward', okButton('buttonAdReward', '好路线', { width: 150, height: 46, size: 19, icon: 'video' }), { x: 0, y: 52 }),
      mainButton('buttonFinish', '完成规划', { width: WIDE, height: 64, size: 27, x: 0, y: -216 }),
    ]),
    { x: 409, y: -20, anchor: 'LR' },
  ),
  group('nodePlanner', area({ width: 10, height: 10 }, [figure('figurePlanner', 0.5, { x: 0, y: 0 })]), { x: 414, y: -196, anchor: 'LR' }),
  group('nodeSweeper', area({ width: 10, height: 10 }, [figure('figureSweeper', 0.34, { x: 0, y: 0, right: true })]), {
    x: -430,
    y: -284,
    anchor: 'LL',
  }),
  group(
    'nodeRunRight',
    panel([scroll('scrollViewBg', { width: 174, height: 430, gap: 8 }, [say('车车出发了...', 'label')])], { width: WIDE, padding: 6 }),
    { x: 409, y: -20, anchor: 'LR' },
  ),
  group('nodeTitle', sign('清扫路线', {}), { x: -404, y: 251, anchor: 'LLT' }),
  pill('labelDate', 'alarm-clock', { width: 116, x: -242, y: 251, anchor: 'LLT' }),
  group(
    'nodeNeedScore',
    panel([say('本次路线规划所需基本分数', 'note', { size: 15 }), text('labelNeedScore', 'number')], {
      row: true,
      gap: 8,
      height: 36,
      padding: { left: 16, right: 16 },
    }),
    { x: 100, y: 251, anchor: 'LT' },
  ),
  group(
    'nodeRewardTag',
    piece<{}>(() => titlePlate('好路线：处处是宝', { red: true })),
    { x: 0, y: 0 },
  ),
  plainButton('buttonExplain', '?', { width: 44, height: 44, size: 24, x: 414, y: 251, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 470, y: 251, anchor: 'LRT' }),
]);
