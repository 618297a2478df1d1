import { ge } from '@/core/ge';
import { NetContract } from './netContract';
import { NetManager } from './netManager';
import { messages } from './proto/messages';

/** The client's one connection to the game server. */
export const gnet = new NetManager();
gnet.proto = messages;
gnet.contract = new NetContract(gnet);
ge.join(gnet);

// For hosts and developers' consoles.
Object.assign(globalThis, { gnet });
