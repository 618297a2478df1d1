import { ge } from '@/core/ge';
import { NetContract } from './netContract';
import { NetManager } from './netManager';

/** The client's one connection to the game server. */
export const gnet = new NetManager();
gnet.contract = new NetContract(gnet);
ge.join(gnet);

// Exposed globally for host apps and the developer console.
Object.assign(globalThis, { gnet });
