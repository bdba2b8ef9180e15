import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { Figure } from '@/kit/figure';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { type SpecialNpcType, special_npc_type } from '../post/special_npc_type';
import type { SecurityPostWrongCertificateRow } from '../postRows';
import type prefab from './vSecurityPostIdCardDialog.prefab';

export interface IdCardContext {
  npcId: string;
  spineId: string;
  bBadGuy: boolean;
  bUndercover: boolean;
  specialType: SpecialNpcType;
  fArrest?: () => void;
  fRelease?: () => void;
}

const SCALE = 1.36;
/** Shifts after which forgeries become a degree harder to see. */
const SHIFTS = 3;
const CAPTAIN = { normal: '2d/ui/securityIconHead/security_normal', captain: '2d/ui/securityIconHead/security_captain' } as const;

/** An identity card, true or forged. The player arrests its holder or lets them go. */
export class vSecurityPostIdCardDialog extends dialog<typeof prefab, IdCardContext>() {
  private bAnswered = false;

  override onResourceLoaded(): void {
    this.showCard();
    const { spineId, specialType, bUndercover } = this.context;
    const skin = specialType === special_npc_type.captain && !bUndercover ? 'normal2' : 'normal';
    this.nodeSpine.scale = SCALE;
    this.nodeSpine.addComponent(Figure).show(spineId, 'banyun_idle', skin);
    // The magnifier moves along the lower edge, where there is no text.
    tween(this.nodeMagnifier).to(2, { x: -30 }).to(2, { x: 90 }).repeat().start();
    this.nodeArrest.active = false;
  }

  private showCard(): void {
    const { npcId, bBadGuy } = this.context;
    const row = cfg.get_security_post_npc_db(npcId);
    const card = bBadGuy ? forgedCard(npcId) : row && { ...row, headIcon: this.photo };
    // Without a card in the rows, the sample of the prefab stays.
    if (!card) return;
    this.spriteIdCard.loadSpriteFrame(card.headIcon);
    this.labelName.string = card.name;
    this.labelAge.string = String(card.age);
    this.labelJob.string = card.job;
    this.labelMarriage.string = card.marriage;
    this.labelDesc.string = randomOne(card.descWords) ?? '';
  }
  private get photo(): string {
    const { npcId, specialType, bUndercover } = this.context;
    const { headIcon, newHeadIcon } = cfg.get_security_post_npc_db(npcId)!;
    if (specialType === special_npc_type.captain) return bUndercover ? CAPTAIN.normal : CAPTAIN.captain;
    return specialType === special_npc_type.clothing ? (newHeadIcon ?? headIcon) : headIcon;
  }

  onTouchButton1(): void {
    if (this.bAnswered) return;
    this.bAnswered = true;
    this.nodeBtns.active = false;
    CustomTween.stamp(this.nodeArrest);
    Timer.callLater(
      1.3,
      () => {
        this.context.fArrest?.();
        this.closeDialog();
      },
      this,
    );
  }
  onTouchButton2(): void {
    if (this.bAnswered) return;
    this.bAnswered = true;
    this.context.fRelease?.();
    this.closeDialog();
  }
}

/** Returns a forged card. The more shifts the guard has done, the harder its fault is to see. */
function forgedCard(npcId: string): SecurityPostWrongCertificateRow | undefined {
  const cards = Object.values(cfg.get_security_post_wrong_certificate_db_map()).filter((row) => row.npcId === npcId);
  const skill = Math.min(3, 1 + Math.floor(game.mgrSecurityGuard.getPostCount() / SHIFTS));
  return randomOne(cards.filter(({ hard }) => hard === skill || hard === skill - 1)) ?? randomOne(cards);
}
