/*
 * Makes the page of owned treasures from the shared list layout.
 */
import { treasureListPage } from './treasureListPage';
import { PfLBlist } from './treasureLists';

export default treasureListPage('pfLBlist', PfLBlist);
