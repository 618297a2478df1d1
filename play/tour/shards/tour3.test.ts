import { tourShard } from '../shard';

tourShard(3);
