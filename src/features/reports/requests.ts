import type { ApiError } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { recordsIn } from '@/core/api/recordsIn';
import { jsonPost } from '@/core/requests/senders';
import { defineRequests, query } from '@/core/requests/table';
import { createReducer } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';
import type { ReportRow } from './rules';

type Page = { skip: number; limit: number };
type PageReply = JsonReply<ReportRow[]> & { maxCount?: number };

/**
 * The first page and all later ones share a key, so that a refresh discards a page that is still
 * loading.
 */
const page = {
  key: 'reports',
  startSuffix: 'INPROGRESS',
  successAction: ({ data, maxCount }: PageReply) => ({
    data: recordsIn(data),
    maxCount: maxCount ?? 0,
  }),
} as const;

const path = (_: Page, { regcode }: { regcode: string }) => `/v2-report/getReport/${regcode}`;

export const { requests } = defineRequests('report', {
  getReports: query({ ...page, type: 'GET_REPORT', send: jsonPost<Page, ReportRow[]>(path) }),
  getMoreReports: query({
    ...page,
    type: 'GET_REPORT_MORE',
    send: jsonPost<Page, ReportRow[]>(path, { autoFields: ['regcode', 'session'] }),
  }),
});

type Reports = {
  isLoad: boolean;
  isLoadMore: boolean;
  data: ReportRow[];
  error: ApiError;
  /** The number of rows on the server, or of the loaded ones if a page brought no new rows. */
  maxCount: number;
};

type Slice = { reports: Reports };

const emptyReports: Reports = {
  isLoad: false,
  isLoadMore: false,
  data: [],
  error: {},
  maxCount: 0,
};

/** Adds a page without its known rows: a new transaction moves rows from one page to the next. */
function addPage(reports: Reports, page: ReportRow[]): Reports {
  const known = new Set(reports.data.map((row) => JSON.stringify(row)));
  const newRows = page.filter((row) => !known.has(JSON.stringify(row)));
  const data = [...reports.data, ...newRows];
  const maxCount = newRows.length ? reports.maxCount : data.length;
  return { ...reports, isLoadMore: false, data, maxCount };
}

export const reports = createReducer<Slice>(
  { reports: emptyReports },
  {
    'report/types/GET_REPORT_INPROGRESS': ({ reports }) => ({
      reports: { ...reports, isLoad: true, isLoadMore: false, error: {} },
    }),
    'report/types/GET_REPORT_SUCCESS': (_, { type, ...page }) => ({
      reports: { ...emptyReports, ...(page as Partial<Reports>) },
    }),
    'report/types/GET_REPORT_FAILED': ({ reports }, { error }) => ({
      reports: { ...reports, isLoad: false, error: error as ApiError },
    }),
    'report/types/GET_REPORT_MORE_INPROGRESS': ({ reports }) => ({
      reports: { ...reports, isLoadMore: true, error: {} },
    }),
    'report/types/GET_REPORT_MORE_SUCCESS': ({ reports }, { data }) => ({
      reports: addPage(reports, data as ReportRow[]),
    }),
    'report/types/GET_REPORT_MORE_FAILED': ({ reports }, { error }) => ({
      reports: { ...reports, isLoadMore: false, error: error as ApiError },
    }),
  },
);

export const selectReports = (state: AppState) => (state.report as Slice).reports;
