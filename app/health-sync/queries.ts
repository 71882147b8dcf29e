/*
 * Keeps the query keys for health data in one place, reads the sync status of a kind, and marks
 * answers as outdated after a change.
 */
import { useQuery } from '@tanstack/react-query';
import { queryClient } from '../core/http/queryClient';
import { HealthDataServices } from './api';
import type { HealthDataType } from './records';

/**
 * The type is part of each key, so reloading steps leaves the answer for sleep alone.
 */
export const healthKeys = {
  info: (type: HealthDataType) => ['health-data-info', type],
  apps: (type: HealthDataType) => ['tracker-apps', type],
  /** The apps and the present one, where it can be changed. */
  appChange: (type: HealthDataType) => ['update-tracker-apps', type],
};

export const useHealthDataInfo = (type: HealthDataType) =>
  useQuery({
    queryKey: healthKeys.info(type),
    queryFn: () => HealthDataServices.get_info(type),
  });

/**
 * Queries in use are fetched again at once, others when they are next used.
 */
export const reloadInfo = (type: HealthDataType) =>
  queryClient.invalidateQueries({ queryKey: healthKeys.info(type) });

/** Charts draw what has been sent. */
export const reloadCharts = () =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => queryKey.includes('trackerData') });
