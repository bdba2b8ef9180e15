/*
 * Lays out the 1024×576 studio screen that the dialog fills at run time. The named spots start
 * empty: the dialog adds the office, the wall and the stage panels to them, and shows or hides a
 * stage by switching its spot. The banner starts hidden and holds two plates at the same place,
 * one for plans and one for events. Its middle group is a node of its own, so the plates can slide
 * while the full-size area around them stays put.
 */
import { here } from '@/kit/here';
import { area, at, bubble, closeButton, group, image, panel, spot, text } from '@/kit/words';

/** A banner that crosses the screen between two stages. */
const banner = group(
  'nodeFlowChange',
  area({ width: 1024, height: 576 }, [
    group(
      'nodeChangeMid',
      area({ width: 900, height: 120 }, [
        group(
          'nodeChangePlan',
          bubble('plate', [text('labelChangePlan', 'heading', { size: 46 })], { width: 560, height: 110, justify: 'center' }),
          here,
        ),
        group(
          'nodeChangeEvent',
          bubble('plateRed', [text('labelChangeEvent', 'heading', { size: 46 })], { width: 560, height: 110, justify: 'center' }),
          here,
        ),
      ]),
      here,
    ),
  ]),
  { ...here, hidden: true },
);
/**
 * The dialog hides this panel on load and writes the scores into it while it is shown.
 */
const debug = group(
  'nodeDebug',
  panel(
    [
      text('labelDebugScore1', 'note'),
      text('labelDebugScore2', 'note'),
      text('labelDebugScore3', 'note'),
      text('labelDebugTotalScore1', 'note'),
      text('labelDebugTotalScore2', 'note'),
      text('labelDebugTotalScore3', 'note'),
      text('labelDebugTotalScoreCur', 'note'),
    ],
    { gap: 2, items: 'start' },
  ),
  at(110, 380),
);

/** The studio on the eighth floor, with a place for the panel of each stage. */
export default area({ width: 1024, height: 576 }, [
  image('spriteLoft', { width: 1640, height: 672 }, here),
  spot('nodeWall', at(505, 182)),
  spot('nodeOffice', here),
  spot('nodeFlowType', here),
  spot('nodeFlowTheme', here),
  spot('nodeFlowTalent', here),
  spot('nodeFlowHireInitial', here),
  spot('nodeFlowHireEvent', here),
  spot('nodeFlowDevPlan', here),
  spot('nodeFlowDevEvent', here),
  spot('nodeFlowTestPlan', here),
  spot('nodeFlowTestEvent', here),
  spot('nodeFlowOnlinePlan', here),
  spot('nodeFlowOnlineEvent', here),
  spot('nodeFlowCommon', here),
  closeButton('buttonClose', { ...at(988, 36), anchor: 'LRT' }),
  debug,
  banner,
]);
