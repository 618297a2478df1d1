import { tourShard } from '../shard';

tourShard(5);
