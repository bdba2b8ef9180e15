import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { FarmCell } from '../pieces/farmCell';

/** What makes a plant like another one. */
export class vFarmGeneItem extends FarmCell {
  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.fill(itemId, selectedId, cfg.get_farm_gene_db(itemId)?.icon);
  }
}
