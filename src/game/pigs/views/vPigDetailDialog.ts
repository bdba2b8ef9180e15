import { game } from '@/zvframework/game';
import { clamp, exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { dialog } from '@/zvframework/view/view';
import { PIG_ESTRUS_STATE, PIG_GENDER, PIG_STAGE, type PigStage } from '../codes';
import { perUnit, SIZES } from '../looks';
import { markOf, nameOf, traitOf } from '../names';
import type { PigInfo } from '../record';
import type prefab from './vPigDetailDialog.prefab';

const EVERY = 0.2;
const { wait, estrus, pregnant, nurturing } = PIG_ESTRUS_STATE;
/** Lines about a pig by its state. `%` stands for the name of another pig. */
const words = {
  dead: ['橡树底下，风最小的那块地方。'],
  hungry: ['碗在头上，意思很清楚。', '它看了你一眼，又看了看碗。', '肚子叫了，它回头看是谁。'],
  estrus: ['它今天把花叼了一整天。', '照了三次水坑，都很满意。'],
  fat: ['它认为自己刚刚好。', '走路先到的是肚子。', '坐下去，等于躺下了。'],
  child: ['跑得比自己的腿还快。', '还分不清你和树。', '追自己的尾巴，差一点。', '学%走路，学成了横的。'],
  calm: [
    '挠它左耳朵，右腿会动。',
    '喊它名字，它假装没听见，尾巴听见了。',
    '它最好的朋友是门口那个坑。',
    '下雨天它站在外面，说是洗澡。',
    '它会数到三，然后开饭。',
    '它睡觉时也在嚼。',
    '昨天和%吵了一架，今天忘了吵什么。',
    '%站哪儿，它就站哪儿。%很烦。',
    '它怕鸡。村里没有鸡。',
    '打喷嚏把自己吓跑了二十米。',
    '它把%的位子坐热了，不走了。',
    '一到下午就对着山发呆，山也没意见。',
    '它记得你。也记得你上次少给一勺。',
    '%打呼噜，它负责打拍子。',
  ],
} as const;

/** The dialog for one pig, with its name, state and price. */
export class vPigDetailDialog extends dialog<typeof prefab, { uid: number }>() {
  private waited = EVERY;

  override onResourceLoaded(): void {
    const info = this.info;
    const row = info && game.mgrPig.getPigDbData(info.pigId);
    if (!info || !row) return;
    this.labelTitle.string = nameOf(info.uid);
    this.labelSays.string = this.says(info);
    const size = SIZES[info.stage]!;
    this.nodeSpineRoot.node.scaleX *= size;
    this.nodeSpineRoot.node.scaleY *= size;
    this.nodeSpineRoot.show(row.spineId, info.stage === PIG_STAGE.dead ? 'die_idle' : game.mgrPig.getPigAnim('idle', info.stage), 'normal', {
      mark: markOf(info.uid),
    });
    this.fill(info);
  }
  private get info(): PigInfo | undefined {
    return game.mgrPig.getPigByUid(this.context.uid);
  }
  private says({ uid, stage, full, estrusState, weight }: PigInfo): string {
    const mood =
      stage === PIG_STAGE.dead
        ? 'dead'
        : full < 0.3
          ? 'hungry'
          : estrusState === estrus
            ? 'estrus'
            : weight > 75
              ? 'fat'
              : stage === PIG_STAGE.child
                ? 'child'
                : 'calm';
    const today = game.mgrGameTimer.getCurDayIndex();
    const others = Object.keys(game.mgrPig.getPigInfos()).filter((other) => Number(other) !== uid);
    const friend = Number(others[traitOf(uid, 9, others.length || 1)] ?? uid);
    return words[mood][traitOf(uid, 6 + today, words[mood].length)]!.replaceAll('%', nameOf(friend));
  }
  override update(dt: number): void {
    super.update?.(dt);
    this.waited -= dt;
    if (!this.isResourceLoaded() || this.waited > 0) return;
    this.waited = EVERY;
    if (this.info) this.fill(this.info);
  }

  private fill(info: PigInfo): void {
    const { mgrPig } = game;
    const { name, gender, stagePrice } = mgrPig.getPigDbData(info.pigId)!;
    const { estrusWaitTime, eastrusDurTime, pregnantDurTime, nurturingDurTime } = mgrPig.config;
    this.labelCategory.string = `品种: ${name}`;
    const [title, days] = (
      {
        [wait]: ['未发情：', estrusWaitTime],
        [estrus]: ['发情中：', eastrusDurTime],
        [pregnant]: ['怀孕中：', pregnantDurTime],
        [nurturing]: ['哺育期：', nurturingDurTime],
      } as Record<number, [string, number]>
    )[info.estrusState]!;
    const bCycles = gender === PIG_GENDER.female && info.stage === PIG_STAGE.adult;
    const minutes = Math.ceil(Math.max(0, (bCycles ? days : 0) * DAY - info.estrusStatePassTime) / 60);
    this.labelTimerTitle.string = title;
    this.labelTimer.string = `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`;
    this.nodeFemale.active = gender === PIG_GENDER.female;
    this.nodeMale.active = gender === PIG_GENDER.male;
    this.labelWeight.string = `${Math.ceil(exact(100 * info.weight)) / 100}斤`;
    this.labelGrowValue.string = mgrPig.getGrowValue(info.uid);
    this.progressBarFull.progress = clamp(info.full, 0.01, 1);
    this.labelFull.string = `${Math.ceil(exact(100 * info.full))}/100`;
    const quality = mgrPig.getPigMeatQuality(info.uid);
    for (const [i, grade] of this.nodeQuality.children.entries()) grade.active = i === quality;
    this.labelPrice.string = formatNumToStr(stagePrice[info.stage] ?? 0);
    this.labelPriceUnit.string = perUnit(info.stage as PigStage);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
