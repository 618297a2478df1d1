/*
 * Makes the collection page from the layout shared with the owned treasures.
 */
import { treasureListPage } from './treasureListPage';
import { PfLBTuJianList } from './treasureLists';

export default treasureListPage('pfLBTuJianList', PfLBTuJianList);
