import { tourShard } from '../shard';

tourShard(1);
