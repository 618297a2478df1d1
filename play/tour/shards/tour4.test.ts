import { tourShard } from '../shard';

tourShard(4);
