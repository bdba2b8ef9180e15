import { forTheTable } from '../rebuilding/contribution';
import { vCataclysm2RebuildingContributionDialog } from './vCataclysm2RebuildingContributionDialog';

/** Takes donations for food and clothing. */
export class vCataclysm3FACContributionDialog extends vCataclysm2RebuildingContributionDialog {
  protected override readonly collection = forTheTable;
  protected override readonly cell = 'vCataclysm3FACContributionItem';
  protected override readonly badge = '重建荣誉';
}
