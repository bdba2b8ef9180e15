import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { FarmCell } from '../pieces/farmCell';

/** A gene for making hybrid plants. */
export class vFarmGeneItem extends FarmCell {
  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.fill(itemId, selectedId, cfg.get_farm_gene_db(itemId)?.icon);
  }
}
