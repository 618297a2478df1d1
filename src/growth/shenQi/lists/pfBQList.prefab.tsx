import { artifactListPage } from './artifactListPage';
import { PfBQList } from './artifactLists';

export default artifactListPage('pfBQList', PfBQList);
