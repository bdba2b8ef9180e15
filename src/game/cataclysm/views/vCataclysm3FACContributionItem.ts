import { forTheTable } from '../rebuilding/contribution';
import { vCataclysm2RebuildingContributionItem } from './vCataclysm2RebuildingContributionItem';

export class vCataclysm3FACContributionItem extends vCataclysm2RebuildingContributionItem {
  protected override readonly collection = forTheTable;
}
