import { gnet } from './gnet';
import { messages } from './proto/messages';

// The message classes are most of the network code, and no request needs them before the login.
gnet.proto = messages;
