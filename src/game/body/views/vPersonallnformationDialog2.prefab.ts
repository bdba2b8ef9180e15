import { personalInformation } from './vPersonallnformationDialog.prefab';

export default personalInformation('161cm', '47kg');
