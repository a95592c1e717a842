import { WebPage } from '@/components/page/WebPage';
import { ApiConfig } from '@/core/api/config';

export const Announcement = () => (
  <WebPage address={`${ApiConfig.reportsPortal}/portal/announcements/KZR`} />
);
