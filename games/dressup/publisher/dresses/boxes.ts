import type { Dressed } from './index.ts';

export function dressShop(_screen: Dressed): void {}
export function dressSign(_screen: Dressed): void {}
