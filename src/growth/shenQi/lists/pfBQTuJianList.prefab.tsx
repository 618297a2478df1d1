import { artifactListPage } from './artifactListPage';
import { PfBQTuJianList } from './artifactLists';

export default artifactListPage('pfBQTuJianList', PfBQTuJianList);
