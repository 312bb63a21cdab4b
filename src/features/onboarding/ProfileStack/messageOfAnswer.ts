import { isAxiosError } from 'axios';

export const messageOfAnswer = (error: unknown) =>
  (isAxiosError<{ message?: string } | null>(error) && error.response?.data?.message) || null;
