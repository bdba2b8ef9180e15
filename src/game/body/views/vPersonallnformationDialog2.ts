import { PersonalInformation } from './PersonalInformation';

/** The sister's page. */
export class vPersonallnformationDialog2 extends PersonalInformation {}
