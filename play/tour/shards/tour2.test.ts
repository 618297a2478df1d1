import { tourShard } from '../shard';

tourShard(2);
