import { createElement, type ComponentType } from 'react';

import type { CareAskItem, CareOfferItem, CareSwapItem, PhotoItem } from '../store/model';

/** The cards that are shown by what may not import their feature. */
type CardProps = {
  CareAskChat: { data: CareAskItem };
  CareOfferChat: { data: CareOfferItem };
  CareSwapChat: { data: CareSwapItem };
  PhotoPreview: { data: PhotoItem };
};

export type CardLoaders = { [Name in keyof CardProps]: () => ComponentType<CardProps[Name]> };

let loaders: CardLoaders | undefined;

export const connectCards = (table: CardLoaders) => {
  loaders = table;
};

/** The card's module is loaded when it first shows. Each call gives a new component: ask outside of rendering. */
export const getCardComponent = <Name extends keyof CardProps>(name: Name): ComponentType<CardProps[Name]> =>
  function NamedCard(props) {
    if (!loaders) throw new Error(`The card ${name} was asked for before the cards were connected`);

    return createElement(loaders[name](), props);
  };
