import { useState } from 'react';

import { useMonitoredEffect } from './useMonitoredEffect';

type Options = {
  perPage?: number;
  total?: number;
  /** The first page shown; pages count from 1. */
  initial?: number;
};

export const usePaginate = (options: Options = {}) => {
  const { total = 0, initial = 1 } = options;
  const perPage = options.perPage || 10;
  const [amount, setAmount] = useState(total);
  const [curPage, setCurPage] = useState(initial);
  const [maxPage, setMaxPage] = useState(1);

  useMonitoredEffect(
    'usePaginate.SetMaxPage',
    () => {
      if (total) {
        setMaxPage(Math.ceil(total / perPage) || 1);
      }
    },
    [total, perPage],
  );

  const handlePaginate = (page: number): void => setCurPage(page);

  return { curPage, amount, perPage, maxPage, setAmount, setCurPage, setMaxPage, handlePaginate };
};
