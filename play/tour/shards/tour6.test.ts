import { tourShard } from '../shard';

tourShard(6);
