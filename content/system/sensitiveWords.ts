import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

/** Names and messages may not contain these. */
const words = ['管理员', '客服', '官方公告', 'gamemaster', 'moderator', 'fuck', 'shit', '傻逼', '他妈的'];

export default table(
  EXlsName.SENSITIVEWORDS,
  words.map((word, index) => ({ id: index + 1, words: word })),
);
