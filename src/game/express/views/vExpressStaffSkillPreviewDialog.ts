import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { ExpressStaffSkillType } from '../kinds';
import { PLACES, showSkills, skillsOf } from './skillCards';
import type prefab from './vExpressStaffSkillPreviewDialog.prefab';

/** Words for the chance of learning a skill, each up to this weight. */
const chances = [
  [20, '机会小'],
  [60, '机会不小'],
  [Number.POSITIVE_INFINITY, '多半学会'],
] as const;

/** Shows which skills an employee can learn in a slot. */
export class vExpressStaffSkillPreviewDialog extends dialog<typeof prefab, { staffId: number; skillType: ExpressStaffSkillType }>() {
  override onResourceLoaded(): void {
    const { staffId, skillType } = this.context;
    const first = skillType === ExpressStaffSkillType.skill1;
    const role = cfg.get_express_staff_role_db(staffId)!;
    const talents = first ? role.skill1Weights : role.skill2Weights;
    showSkills(this, skillsOf(skillType));
    for (const n of PLACES) this[`labelRatio${n}`].string = chances.find(([most]) => (talents[n - 1] ?? 0) <= most)![1];
    const { staffUnlockSkill1Lv, staffUnlockSkill2Lv } = game.mgrExpress.config;
    const level = first ? staffUnlockSkill1Lv : staffUnlockSkill2Lv;
    this.labelHint.string =
      level > (game.mgrExpress.getStaffInfo(staffId)?.lv ?? 0)
        ? `员工水平达到${cfg.get_express_staff_level_db(level)!.name}时可解锁技能槽`
        : '可通过培训随机获得技能';
  }
}
