import { rows } from '@/cfg';
import { ExpressStaffSkillId as Skill, ExpressStaffSkillType as Type } from '@/game/express/kinds';

// Three posts, and two skills for each slot. The talents of the staff are in the order of these ids, sorted as text.
export default rows('express_staff_skill_db', 'common', [
  { id: Skill.jobTakeExpress, type: Type.job, icon: 'icon/package', desc: '取件', descLong: '客人报编号，他去货架拿。' },
  { id: Skill.jobHandleQuestion, type: Type.job, icon: 'icon/speech-balloon', desc: '答疑', descLong: '少了、坏了、记错了，都找他说。' },
  { id: Skill.jobScan, type: Type.job, icon: 'icon/mobile-phone', desc: '扫码', descLong: '核对面单，放人出门。' },
  { id: Skill.skill1ExpressSend, type: Type.skill1, icon: 'icon/outbox-tray', desc: '寄件', descLong: '也会替客人寄东西。' },
  { id: Skill.skill1Recycle, type: Type.skill1, icon: 'icon/broom', desc: '收纸', descLong: '地上的废纸自己会捡。' },
  { id: Skill.skill2RepairMachine, type: Type.skill2, icon: 'icon/wrench', desc: '修机', descLong: '扫描门坏了，他拍两下就好。' },
  { id: Skill.skill2Gratuity, type: Type.skill2, icon: 'icon/coin', desc: '讨喜', descLong: '服务过的客人，有时会留小费。' },
]);
