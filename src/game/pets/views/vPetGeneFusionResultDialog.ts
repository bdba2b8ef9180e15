import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { showPet, skillAt, skillText } from '../petFigure';
import type { PetId } from '../rows';
import type prefab from './vPetGeneFusionResultDialog.prefab';

/** The result of a fusion: a new gene, or nothing. */
export class vPetGeneFusionResultDialog extends dialog<typeof prefab, { bSuccess: boolean; petId: PetId }>() {
  override onResourceLoaded(): void {
    const { bSuccess, petId } = this.context;
    this.nodeWin.active = bSuccess;
    this.nodeLose.active = !bSuccess;
    showPet(this.nodePetSpine, petId, bSuccess ? 'happy' : 'wash');
    this.labelSkillDesc1.string = `技能:${skillText(skillAt(petId, game.mgrNewPet.getPetInfo(petId).level))}`;
    const gene = cfg.get_pet_gene_db(game.mgrNewPet.getPetGeneId(petId) ?? 0);
    if (gene) this.labelWinSkillDesc2.string = gene.skillDesc;
    this.labelLoseSkillDesc2.string = gene?.skillDesc ?? '融合失败！未获得新技能。';
  }
}
