/*
 * Turns the current project into seven blocks of text, one for each planning step, and shows those
 * that the project has reached. The texts are built once on loading; without a project nothing is
 * filled. Afterwards `update` keeps the connecting line as long as the column of steps.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { ProducerGameFlow } from '../flow';
import type { ProducerInfo } from '../run';
import type prefab from './vProducerReviewDialog.prefab';

/**
 * Stands in for a decision that has no matching row in its table.
 */
const UNKNOWN = '???';
/**
 * The order must match `contents` and the numbered nodes, since the three are joined by position.
 */
const marks = [
  ProducerGameFlow.type,
  ProducerGameFlow.theme,
  ProducerGameFlow.talent,
  ProducerGameFlow.hireInitial,
  ProducerGameFlow.devPlan,
  ProducerGameFlow.testPlan,
  ProducerGameFlow.onlinePlan,
] as const;
/**
 * Captions are joined to the planned ids by position, so their order must follow that of the plan.
 */
const tests = ['音乐测试:', '玩法测试:', '功能测试:', '美术测试:'];
const markets = ['做活动:', '打广告:', '运营公司:'];

/**
 * Counts the hired people by id and sorts the lines by id. Ids 3, 1, 3 give person 1 ×1, then
 * person 3 ×2. An empty list gives the word for none.
 */
function hired({ hirePersons }: ProducerInfo): string {
  const counts = new Map<number, number>();
  for (const { id } of hirePersons) counts.set(id, (counts.get(id) ?? 0) + 1);
  const lines = [...counts].sort(([a], [b]) => a - b).map(([id, count]) => `${cfg.get_producer_person_db(id)!.name}×${count}`);
  return lines.join('\n') || '无';
}
/**
 * Writes one captioned line per entry. An entry without a description shows `UNKNOWN`, and an
 * empty list gives a single `UNKNOWN` without a caption.
 */
const listed = (captions: readonly string[], descs: readonly (string | undefined)[]): string =>
  descs.map((desc, i) => `${captions[i] ?? ''}${desc ?? UNKNOWN}`).join('\n') || UNKNOWN;

/** The steps of the project up to now. */
export class vProducerReviewDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const info = game.mgrProducer.getInfo();
    if (!info) return;
    // Filtering the table lists the talents in table order, whatever order they were chosen in.
    const talents = Object.values(cfg.get_producer_talent_db_map()).filter(({ id }) => info.talents.includes(id));
    const contents = [
      `选择类型：${cfg.get_producer_game_type_db(info.typeId)?.name ?? UNKNOWN}`,
      `选择主题：${cfg.get_producer_game_theme_db(info.themeId)?.name ?? UNKNOWN}`,
      talents.map(({ name }, i) => `${i + 1}.${name}`).join('\n'),
      hired(info),
      `投入成本:${cfg.get_producer_dev_put_db(info.devPutId)?.desc ?? UNKNOWN}\n预估周期:${cfg.get_producer_dev_time_db(info.devTimeId)?.desc ?? UNKNOWN}`,
      listed(
        tests,
        info.testPlanIds.map((id) => cfg.get_producer_game_test_db(id)?.desc),
      ),
      listed(
        markets,
        info.onlinePlanIds.map((id) => cfg.get_producer_market_db(id)?.desc),
      ),
    ];
    // Relies on flow values that grow along the project. At `devPlan` five marks are reached:
    // steps 1 to 5 are shown, and step 5 gets the mark of the current step.
    const reached = marks.filter((mark) => info.flow >= mark).length;
    for (const n of [1, 2, 3, 4, 5, 6, 7] as const) {
      this[`nodeFlow${n}`].active = n <= reached;
      this[`labelContent${n}`].string = contents[n - 1]!;
      show(this[`spriteNode${n}`], n === reached ? '2d/ui/producer/review/a05' : 'icon/blue-circle');
    }
  }
  /**
   * Runs every frame because the column's height depends on the texts and on which steps are
   * shown. A column 300 high puts the line at y = −150, halfway down; the line's children are
   * stretched too, since the node's own height doesn't resize them.
   */
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const { nodeLine, nodeBoxs } = this;
    nodeLine.height = nodeBoxs.height;
    nodeLine.y = -nodeBoxs.height / 2;
    for (const child of nodeLine.children) child.height = nodeBoxs.height;
  }
}
