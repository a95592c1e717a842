import { ChatFloat } from '@/shared/chat/ChatFloat';
import { EditProduct, NewProduct } from './ProductForm';
import { AllProducts, OrderStatus, SalesHistory, UploadStatus } from './ProductLists';
import { ProductSummary, UploadSuccess } from './ProductSummary';
import { SalesReport } from './Sales';
import { SellerPortal } from './SellerPortal';
import { ProductMenu, ViewProduct } from './ViewProduct';

export const sellerRoutes = [
  {
    name: 'MarketPlace',
    hub: true,
    title: "MLM Seller's Portal",
    header: 'white',
    screen: SellerPortal,
    overlay: ChatFloat,
  },
  { name: 'AllProducts', hub: true, title: 'All Products', header: 'add', screen: AllProducts },
  { name: 'SalesHistory', title: 'Sales History', header: 'add', screen: SalesHistory },
  { name: 'SalesReport', title: 'Sales Report', header: 'add', screen: SalesReport },
  { name: 'NewProduct', title: 'New Product Information', screen: NewProduct },
  { name: 'EditProduct', title: 'Update Product', screen: EditProduct },
  { name: 'ProductSummary', title: 'Product Summary', screen: ProductSummary },
  { name: 'UploadSuccess', header: 'none', screen: UploadSuccess },
  {
    name: 'ViewProduct',
    title: 'Product Details',
    header: 'white',
    screen: ViewProduct,
    headerRight: ProductMenu,
  },
  { name: 'UploadStatus', hub: true, title: 'Upload Status', header: 'add', screen: UploadStatus },
  { name: 'OrderStatus', hub: true, title: 'Order Status', header: 'add', screen: OrderStatus },
] as const;
