import { idsOf } from '../../../ids';

export const id = (number: number) => idsOf('miniGames')(10_000 + number);

export const LINK = 2016;
export const SHOP_LINK = 3024;
export const COIN = 210;
/** A pair of cloud shoes fills the empty step slots. */
export const SHOES = id(1);
