import { Board } from '../model/board';
import { FlowerStore } from '../model/flowerStore';
import { Orders } from '../model/orders';
import { Pots } from '../model/pots';
import { Shop } from '../model/shop';

/** What is known of the guild's houses: only their screens ask for it. */
export const houses = [Orders, Pots, Shop, Board, FlowerStore] as const;
